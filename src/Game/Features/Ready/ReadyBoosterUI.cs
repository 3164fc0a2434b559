using Record;
using Tessaro;

namespace Popups;

/// A booster to start a level with. Tapped, it is taken along or left behind; one that the player lacks is offered to him.
public sealed class ReadyBoosterUI : Component
{
    /// As the player counts.
    public const int UnlockLevel = 4;

    BoosterButton button = null!;
    Item boosterType;
    bool isLocked;

    public bool IsSelected { get; set; }
    /// Taken along in any case, without being paid for.
    public bool IsFree { get; set; }
    public BoosterIndex BoosterIndex { get; private set; }
    public Item BoosterType => boosterType;

    public static ReadyBoosterUI Build(Item type, Action onClick)
    {
        var (icon, name) = type == Item.ReadyMagnet ? ("magnet", "Magnet") : ("slot", "+1 Slot");
        var button = Kit.Booster(icon, name, onClick);
        return button.Node.Add<ReadyBoosterUI>(booster => (booster.button, booster.boosterType) = (button, type));
    }

    public void Init(int levelIndex)
    {
        BoosterIndex = boosterType switch
        {
            Item.ReadyMagnet => BoosterIndex.ReadyBoosterMagnet,
            Item.ReadyExtraSlot => BoosterIndex.ReadyBoosterExtraSlot,
            _ => BoosterIndex,
        };
        IsSelected = IsFree;
        CheckLock(levelIndex);
        Refresh();
    }

    public int Count() => Wallet.GetItemCount(boosterType);

    public void CheckLock(int levelIndex)
    {
        isLocked = levelIndex + 1 < UnlockLevel;
        if (isLocked) button.Show(BoosterState.Locked, UnlockLevel);
    }

    public void Refresh()
    {
        if (isLocked) return;
        var count = Count();
        var state = IsFree ? BoosterState.Free : IsSelected ? BoosterState.Chosen : count > 0 ? BoosterState.Owned : BoosterState.None;
        button.Show(state, count);
    }

    /// What is bought is not taken along by itself: that is another tap.
    public async Task OnClick()
    {
        if (IsFree) return;
        if (Count() > 0) IsSelected = !IsSelected;
        else await BoosterItemPopup.AskAsync(new() { item = boosterType });
        if (IsAlive) Refresh();
    }
}
