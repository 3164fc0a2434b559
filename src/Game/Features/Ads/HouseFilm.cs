using System.Numerics;
using Pexmora.Promotion;

namespace Fennoway.Game;

/// <summary>Short films of our own where an ad would be shown: one between two levels, three for a reward. They are silent, as the game is
/// meanwhile.</summary>
public sealed class HouseFilm : Component, IEscapeListener
{
    const int AbovePopups = 31500, ForReward = 3;
    /// <summary>Where the last picture rests.</summary>
    const float EndY = -70, EndRadius = 280;

    static readonly Action<FilmStage>[] Films =
        [HatFilm.Play, DucklingsFilm.Play, ParcelsFilm.Play, RaceFilm.Play, MagnetFilm.Play, GarageFilm.Play];

    readonly Answer<bool> answer = new();
    Iris iris = null!;
    FilmClock clock = null!;
    PushButton close = null!;
    Label warning = null!;
    Node rays = null!, logo = null!, won = null!, doubt = null!, offer = null!;
    FilmStage? stage;
    bool hasReward, isOver;
    float gone;

    float Seconds => FilmStage.Seconds * (hasReward ? ForReward : 1);

    /// <summary>Answers whether it was watched to its end.</summary>
    public static async Task<bool> ShowAsync(bool hasReward)
    {
        var film = Build(hasReward);
        film.Node.SetParent(Scene.Kept.Root, keepPlace: false);
        try { return await film.answer.Task; }
        finally { film.FadeAwayAsync().Forget(); }
    }

    static HouseFilm Build(bool hasReward)
    {
        var root = new Node(nameof(HouseFilm)).Fill();
        root.Add<Canvas>(canvas => canvas.Order = AbovePopups);
        Kit.Cover(root, "Dark", Color.Of("#20264F"));
        root.Add<Group>().Alpha = 0;
        return root.Add<HouseFilm>(film =>
        {
            film.hasReward = hasReward;
            root.Holds(
                film.rays = Kit.Rays(820, Color.Of("#8FA8FF"), 0.42f).At(0, EndY),
                film.iris = Iris.Build(),
                film.logo = Kit.Logo(),
                film.won = Kit.Ribbon("REWARD EARNED", 600, Tone.Green, 1.45f).At(0, -440),
                Notice(),
                film.clock = FilmClock.Build(film.Seconds, hasReward).At(hasReward ? -112 : -70, -74, Side.UpperRight),
                film.close = Kit.Tool("close", film.OnEscape, size: 88).At(-70, -74, Side.UpperRight),
                film.doubt = Question(film));
            film.rays.Active = film.logo.Active = film.won.Active = film.close.Node.Active = film.doubt.Active = false;
        });
    }

    /// <summary>What this is, honestly.</summary>
    static Node Notice()
    {
        var notice = Kit.Tag(LocalizationHelper.GetString("Advertisement"), Tone.Dark, 26);
        return notice.At(28 + notice.Node.Size.X / 2, -74, Side.UpperLeft);
    }

    /// <summary>Who leaves early gets nothing, so they are asked once.</summary>
    static Node Question(HouseFilm film)
    {
        var question = new Node("Question").Fill();
        Kit.Dim(question);
        return question.Holds(film.offer = Kit.Plate(620, 510, Tone.Cream, 46, 12, Shade.Panel).Holds(
            Kit.Chest(1, scale: 1.5f).At(0, 146),
            film.warning = Kit.Text("Leave now?\nYou won't get the reward.", 36, room: 560).At(0, 8),
            Kit.Button("Leave", Tone.Sky, () => film.answer.Set(false), 230, 112).At(-166, -150),
            Kit.MainButton("WATCH", film.GoOn, width: 320, height: 132, size: 52).At(122, -148)));
    }

    protected override void WhenStarted()
    {
        // It grows dark before the iris opens.
        Node.Get<Group>()!.FadeTo(1, 0.15f);
        PlayOrBreakOffAsync().Forget();
    }

    protected override void WhenEnabled() => EscapeButtonHandler.Instance.PushListener(this);
    protected override void WhenDisabled() => EscapeButtonHandler.Instance.Remove(this);

    /// <summary>Nobody is held by a film that cannot go on.</summary>
    async Task PlayOrBreakOffAsync()
    {
        try
        {
            await PlayAsync();
        }
        catch (Exception e)
        {
            Log.Exception(e);
            answer.Set(false);
        }
    }

    async Task PlayAsync()
    {
        var films = Films.OrderBy(_ => Dice.Random.Next()).Take(hasReward ? ForReward : 1).ToArray();
        foreach (var film in films)
        {
            var isLast = film == films[^1];
            var root = Kit.Box(0, 0);
            iris.Stage.Holds(root);
            film(stage = new FilmStage(root));
            OpenAndClose(stage, isLast);
            await stage.Story;
            // The player has left it.
            if (!IsAlive) return;
            if (!isLast) root.DestroyNow();
        }
        End();
    }

    /// <summary>While it is dark, the land is painted. The last film stays in sight.</summary>
    void OpenAndClose(FilmStage film, bool isLast)
    {
        (iris.Middle, iris.Radius) = (film.Start, 0);
        film.Story
            .Insert(0.15f, iris.RadiusTo(0, Iris.Open, 0.45f, Ease.InCubic))
            .CallAt(0.65f, () => iris.Middle = film.End)
            .Insert(4.2f, iris.RadiusTo(Iris.Open, film.EndRadius, 0.45f, Ease.OutCubic))
            .CallAt(FilmStage.Seconds, () => { });
        if (!isLast) film.Story.Insert(4.82f, iris.RadiusTo(film.EndRadius, 0, 0.18f, Ease.InQuad));
    }

    void End()
    {
        isOver = true;
        _ = iris.Node.MoveTo(new Vector2(0, EndY) - stage!.End, 0.4f, Ease.InOutSine);
        _ = iris.RadiusTo(stage.EndRadius, EndRadius, 0.4f, Ease.OutBack);
        Pop(logo, 0.15f);
        close.Tone = Tone.Yellow;
        ShowClose();
        clock.Finish();
        clock.Node.Active = rays.Active = hasReward;
        if (hasReward) Pop(won, 0.3f);
    }

    static void Pop(Node thing, float after)
    {
        thing.Active = true;
        thing.LocalScale = Vector3.Zero;
        _ = thing.ScaleTo(1, 0.35f, Ease.OutBack).After(after);
    }

    void ShowClose()
    {
        if (!close.Node.Active && hasReward) _ = clock.Node.MoveXTo(-214, 0.25f);
        Pop(close, 0);
    }

    protected override void EachFrame()
    {
        if (doubt.Active && AdManager.Instance?.IsRewardSure == true) warning.Text = LocalizationHelper.GetString("Leave now?");
        if (isOver || doubt.Active) return;
        gone = MathF.Min(Seconds, gone + Frame.Delta);
        clock.Show(gone);
        if (!hasReward || close.Node.Active || gone < FilmStage.Seconds) return;
        // It costs the reward.
        close.Tone = Tone.Sky;
        ShowClose();
    }

    public void OnEscape()
    {
        if (isOver) answer.Set(true);
        else if (close.Node.Active) Ask(isOpen: !doubt.Active);
    }

    void GoOn() => Ask(isOpen: false);

    void Ask(bool isOpen)
    {
        doubt.Active = isOpen;
        stage!.Road.Enabled = !isOpen;
        if (isOpen)
        {
            stage.Story.Pause();
            Pop(offer, 0);
        }
        else stage.Story.Resume();
    }
}
