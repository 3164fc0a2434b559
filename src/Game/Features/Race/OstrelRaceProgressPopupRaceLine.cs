using System.Numerics;
using KestromPlatform.OstrelRace.Template;
using SkiaSharp;
using Tessaro;

namespace Popups;

/// <summary>One lane: a kart on its way up, the medal that it would get now, and below the road who drives it and how far they are.</summary>
public sealed class OstrelRaceProgressPopupRaceLine : Component
{
    const float DriveSeconds = 1.5f, WayWidth = 56;
    /// <summary>How far a medal slides up until it is out of sight.</summary>
    const float Tucked = 110;

    static readonly Picture Way = Picture.Painted(WayWidth, 256, canvas =>
    {
        using var shade = SKShader.CreateLinearGradient(default, new(0, 256), [SKColors.White.WithAlpha(165), SKColors.White.WithAlpha(25)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawPaint(paint);
    });

    OstrelRaceProgressPopupPlayer player = null!;
    OstrelRaceProgressPopupRacer racer = null!;
    OstrelRaceProgressPopupRankButton rankButton = null!;
    Label progressText = null!;
    Image way = null!;
    Node? marker;
    int lineIndex;

    /// <summary>Of who drives here.</summary>
    public int Rank { get; private set; }
    int LastShownScore { get => OstrelRaceManager.GetLastShownScore(lineIndex); set => OstrelRaceManager.SetLastShownScore(lineIndex, value); }
    int LastShownRank { get => OstrelRaceManager.GetLastShownRank(lineIndex); set => OstrelRaceManager.SetLastShownRank(lineIndex, value); }

    /// <summary>As large as its part of the road; the name stands below it. The player's own lane is the first.</summary>
    public static OstrelRaceProgressPopupRaceLine Build(int index)
    {
        var isOwn = index == 0;
        var line = Kit.Box(RaceRoad.Lane, RaceRoad.Height).Add<OstrelRaceProgressPopupRaceLine>();
        line.Holds(
            line.way = BuildWay(),
            BuildMedalWindow(line.rankButton = OstrelRaceProgressPopupRankButton.Build()).At(0, -59, Side.Top),
            line.racer = OstrelRaceProgressPopupRacer.Build(index).At(0, -RaceRoad.AtStart, Side.Top),
            Kit.Plate(118, 98, isOwn ? Tone.Own : Tone.Cream, 24, 6, Shade.Near).At(0, -61, Side.Bottom).Holds(
                line.player = OstrelRaceProgressPopupPlayer.Build(isOwn ? Color.Of("#8A6414") : Kit.Soft).At(0, 24),
                line.progressText = Kit.Bold("", 36, room: 100).At(0, -12)));
        if (isOwn) line.racer.Holds(line.marker = BuildMarker().At(0, 124));
        return line;
    }

    /// <summary>It fades towards the start.</summary>
    static Image BuildWay()
    {
        var way = new Node("Way") { Pivot = Side.Top }.At(0, 0, Side.Top).Add<Image>();
        (way.Picture, way.Slices, way.Catches) = (Way, (0, 0, 0, 0), false);
        return way;
    }

    /// <summary>Beyond the upper edge of the road a medal is out of sight.</summary>
    static Node BuildMedalWindow(Node medal)
    {
        var window = Kit.Box(RaceRoad.Lane, 118, Kit.Box(0, 0, medal).At(0, 9));
        window.Add<Mask>();
        return window;
    }

    static Node BuildMarker()
    {
        var arrow = Kit.Arrow(0.66f);
        arrow.Node.Add<OstrelRaceMakerHandler>();
        return Kit.Box(0, 0, arrow);
    }

    public void Paint(ColorIndex kart)
    {
        racer.Paint(kart);
        way.Color = KartColors.Base(kart);
    }

    /// <summary>From where the lane was seen last to where it is now. Without a racer it stays empty.</summary>
    public async Task SetData(OstrelRaceItemData? itemData, int index, int goal, CancellationToken cancel)
    {
        Node.Active = itemData != null;
        if (itemData == null) return;
        (lineIndex, Rank) = (index, itemData.Rank);
        player.SetUserName(itemData.Name ?? "");
        SetRank(LastShownRank);
        if (LastShownRank != Rank) ChangeRankAsync(itemData, isNew: LastShownRank == 0, cancel).Forget();
        LastShownRank = Rank;
        // The race that was seen last may be another one, which the service has closed.
        var from = Math.Min(LastShownScore, itemData.Score);
        Place(from, goal);
        if (from < itemData.Score) await MoveNextPositionAsync(from, itemData.Score, goal, cancel);
        LastShownScore = itemData.Score;
    }

    /// <summary>The medal that was seen last.</summary>
    void SetRank(int rank)
    {
        Tween.Kill(rankButton.Node);
        rankButton.SetRank(rank);
        rankButton.At(0, rank is > 0 and < 4 ? 0 : Tucked);
    }

    void Place(int score, int goal)
    {
        Tween.Kill(racer.Node);
        Tween.Kill(Node);
        ShowScore(score, goal);
        racer.At(0, -RaceRoad.HeightOf(score, goal), Side.Top);
        racer.Setup();
    }

    void ShowScore(int score, int goal)
    {
        progressText.Text = $"{Math.Min(score, goal)}/{goal}";
        marker?.Active = score < goal;
    }

    /// <summary>The race is over, and it has won nothing.</summary>
    public void GiveUp() => racer.GiveUp();

    /// <summary>The leaders set off first.</summary>
    async Task MoveNextPositionAsync(int from, int to, int goal, CancellationToken cancel)
    {
        await Frame.Delay(100, cancel);
        racer.Dash();
        SimpleSound.Play(SoundName.kart_move);
        try
        {
            await Frame.Delay(Rank * 100, cancel);
            ScoreAnimation(from, to, goal, DriveSeconds);
            await racer.Node.MoveYTo(-RaceRoad.HeightOf(to, goal), DriveSeconds, Ease.InOutCubic);
            cancel.ThrowIfCancellationRequested();
            if (to >= goal) racer.Arrive();
        }
        finally
        {
            if (IsAlive) racer.Idle();
        }
    }

    void ScoreAnimation(int startScore, int endScore, int goal, float duration) =>
        new Tween(duration, null, t => ShowScore((int)MathF.Round(startScore + (endScore - startScore) * t), goal), Node).With(Ease.InOutCubic);

    /// <summary>The old medal goes up, the new one comes down.</summary>
    async Task ChangeRankAsync(OstrelRaceItemData itemData, bool isNew, CancellationToken cancel)
    {
        await Frame.Delay(1000, cancel);
        if (itemData.IsMe && !isNew) SimpleSound.Play(SoundName.rank_change);
        await rankButton.Node.MoveYTo(Tucked, 0.3f, Ease.InBack);
        cancel.ThrowIfCancellationRequested();
        if (itemData.Rank > 3) return;
        rankButton.SetRank(itemData.Rank);
        await Frame.Delay(itemData.Rank * 100, cancel);
        _ = rankButton.Node.MoveYTo(0, 0.7f, Ease.OutBack);
    }

    /// <summary>The way behind the kart follows it.</summary>
    protected override void LateInFrame()
    {
        var from = racer.Node.Anchored.Y;
        (way.Node.Anchored, way.Node.Extent) = (new Vector2(0, from), new Vector2(WayWidth, from + RaceRoad.Start));
    }
}
