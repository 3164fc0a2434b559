using Record;
using Tessaro;

namespace Popups;

/// <summary>A booster to start a level with. Tapped, it is taken along or left behind; one that the player lacks is offered to them.</summary>
public sealed class ReadyBoosterUI : Component
{
    BoosterButton button = null!;
    BoosterInfo info = null!;

    public bool IsLocked { get; private set; }
    public bool IsSelected { get; set; }
    /// <summary>Taken along in any case, without being paid for.</summary>
    public bool IsFree { get; set; }
    public BoosterIndex BoosterIndex => info.Index;
    public Item BoosterType => info.Item;
    /// <summary>As the player counts.</summary>
    public int UnlockLevel => info.OpensAt;

    public static ReadyBoosterUI Build(BoosterInfo info, Action onClick)
    {
        var button = Kit.Booster(info.Sign, info.Title, onClick);
        return button.Node.Add<ReadyBoosterUI>(booster => (booster.button, booster.info) = (button, info));
    }

    public void Init(int levelIndex)
    {
        IsSelected = IsFree;
        CheckLock(levelIndex);
        Refresh();
    }

    public int Count() => Wallet.GetItemCount(BoosterType);

    public void CheckLock(int levelIndex)
    {
        IsLocked = levelIndex + 1 < UnlockLevel;
        if (IsLocked) button.Show(BoosterState.Locked, UnlockLevel);
    }

    public void Refresh()
    {
        if (IsLocked) return;
        var count = Count();
        var state = IsFree ? BoosterState.Free : IsSelected ? BoosterState.Chosen : count > 0 ? BoosterState.Owned : BoosterState.None;
        button.Show(state, count);
    }

    /// <summary>What is bought is not taken along by itself: that is another tap.</summary>
    public async Task OnClick()
    {
        if (IsFree) return;
        if (Count() > 0) IsSelected = !IsSelected;
        else await BoosterItemPopup.AskAsync(new() { item = BoosterType });
        if (IsAlive) Refresh();
    }
}
