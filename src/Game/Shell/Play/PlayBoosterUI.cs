using Record;

namespace Pages;

/// <summary>A booster that is used while a level is played: how many the player has, or from which level on they may use it.</summary>
public sealed class PlayBoosterUI : Component
{
    PushButton button = null!;
    Node goIcon = null!, goLock = null!, plusIcon = null!, infiniteIcon = null!;
    Plaque goCount = null!;
    BoosterInfo info = null!;

    public PlayBoosterType BoosterType { get; private set; }
    /// <summary>On the level that introduces it.</summary>
    public bool IsFree { get; set; }
    public double ClickedAt { get; set; } = double.NegativeInfinity;

    public static PlayBoosterUI Build(PlayBoosterType type, Action onClick)
    {
        var info = BoosterInfo.Play[(int)type];
        var button = Kit.RoundButton(info.Sign, onClick);
        var booster = button.Node.Add<PlayBoosterUI>();
        (booster.button, booster.info, booster.BoosterType, booster.goIcon) = (button, info, type, button.Top.Children[0]);
        button.Top.Holds(booster.goLock = Kit.Icon("lock", 1.62f, Tone.Grey));
        button.Holds(
            booster.goCount = Kit.Count("").At(44, 46),
            booster.plusIcon = Kit.Mark("plus", 0.9f).At(44, 46),
            booster.infiniteIcon = Endless().At(0, -56));
        return booster;
    }

    /// <summary>On a green field, as all that is free.</summary>
    static Image Endless() => Kit.Field(72, 46, Kit.Ink, 23).Holds(
        Kit.Field(65, 39, Color.Of(Tone.Green.Bottom), 19.5f),
        Kit.Art("icon-infinity", 0.95f, null, ("line", Tone.Green.Line)));

    public bool IsUnlockLevel(int levelIndex) => levelIndex + 1 == info.OpensAt;

    /// <summary>As the player counts.</summary>
    public int GetUnlockLevelOneBased() => info.OpensAt;
    public Item GetItem() => info.Item;

    public void Refresh(int levelIndex)
    {
        var count = Wallet.GetItemCount(GetItem());
        var isOpen = levelIndex + 1 >= info.OpensAt;
        button.Tone = isOpen ? Tone.Yellow : Tone.Grey;
        (goIcon.Active, goLock.Active) = (isOpen, !isOpen);
        goCount.Node.Active = isOpen && count > 0 && !IsFree;
        plusIcon.Active = isOpen && count <= 0 && !IsFree;
        infiniteIcon.Active = isOpen && IsFree;
        goCount.Text = $"{count}";
    }
}
