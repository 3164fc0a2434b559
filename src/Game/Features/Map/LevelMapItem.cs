using System.Numerics;
using KestromModule.PexoPool;
using Record;

namespace Fennoway.Game;

/// <summary>A level on the map: a line across the road, and its sign on the free side. A flag stands beside the kart.</summary>
public sealed partial class LevelMapItem : Recycler
{
    public enum Status { Opened = 0, Cleared = 1, Locked = 2 }

    const float FlagDrop = 70;
    static readonly Tone normal = Tone.Light, gray = Tone.Grey, green = Tone.Green, red = Tone.Red;

    Plaque sign = null!;
    Label levelText = null!;
    Image centerLine = null!;
    Node flagPlace = null!, flag = null!, flagBody = null!;
    LevelMapRewardHeartItem heartItem = null!;
    LevelMapRewardCoinItem coinItem = null!;
    LevelMapHardSkull hardSkull = null!;
    Vector3 flagOriginScale, flagBodyOriginPosition;
    bool isHard;
    int levelNumber;

    /// <summary>The kart stands on it, and hangs below it.</summary>
    public Node levelLine { get; private set; } = null!;

    int LevelIndex => levelNumber - 1;

    protected override void WhenCreated() => (flagOriginScale, flagBodyOriginPosition) = (flag.LocalScale, flagBody.LocalPosition);

    public void Setup(int levelIndex)
    {
        levelNumber = levelIndex + 1;
        levelText.Text = $"{levelNumber}";
        isHard = ThemeHelper.GetTheme(levelIndex).themeType == ThemeType.Hard;
        flag.Active = heartItem.Node.Active = coinItem.Node.Active = hardSkull.Node.Active = false;
        PlaceOnRoad();
        var opened = PlayerInfo.HighestOpenedLevelIndex;
        Redraw(levelIndex < opened ? Status.Cleared : levelIndex == opened ? Status.Opened : Status.Locked);
    }

    /// <summary>What lies on the road comes back, but never goes, by this.</summary>
    public void Redraw(Status status)
    {
        Paint(status switch { Status.Cleared => gray, _ when isHard => red, Status.Opened => green, _ => normal }, status == Status.Opened);
        // On its way to an opened level the kart has taken all.
        if (status != Status.Locked) return;
        if (isHard) hardSkull.Node.Active = true;
        if (levelNumber % 10 == 0) (levelNumber == 10 ? (LevelMapRewardItem)heartItem : coinItem).Show(levelNumber);
    }

    /// <summary>The kart arrives, and the sign greets it.</summary>
    public void Open()
    {
        // In a long frame it may have jumped over what lay on the road.
        foreach (var thing in new LevelMapThing[] { heartItem, coinItem, hardSkull }) thing.Take();
        Redraw(Status.Opened);
        sign.Node.LocalScale = Vector3.One;
        _ = sign.Node.ScaleTo(OpenedSign, 0.3f, Ease.OutBack);
    }

    public void ShowFlag() => flag.Active = true;

    /// <summary>Unfolds in the air, and is rammed into the ground.</summary>
    public void FlagAnimation()
    {
        ShowFlag();
        flag.LocalScale = Vector3.Zero;
        _ = flag.ScaleTo(flagOriginScale, 0.2f);
        flagBody.LocalPosition = flagBodyOriginPosition + Vector3.UnitY * FlagDrop;
        _ = flagBody.MoveLocalTo(flagBodyOriginPosition, 0.3f, Ease.InBack);
    }
}
