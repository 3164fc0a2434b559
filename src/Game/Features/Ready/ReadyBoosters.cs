using Record;
using Tessaro;
using ToastMessageSystem;

namespace Popups;

/// <summary>The boosters to start a level with, side by side. The heading above them comes with the first that can be chosen.</summary>
public sealed class ReadyBoosters : Component
{
    ReadyBoosterUI[] boosterUIs = [];
    Label heading = null!;
    string title = "";

    public IReadOnlyList<ReadyBoosterUI> All => boosterUIs;
    public event Action? Tapped;

    public static ReadyBoosters Build(string title)
    {
        var boosters = Kit.Box(568, 270).Add<ReadyBoosters>();
        (boosters.title, boosters.heading) = (title, Kit.Bold(title, room: 560));
        var (all, width) = (BoosterInfo.Ready, 512f / BoosterInfo.Ready.Count);
        boosters.boosterUIs =
            [.. all.Select((info, i) => ReadyBoosterUI.Build(info, () => boosters.OnClickBooster(i)).At((i - (all.Count - 1) / 2f) * width, 0))];
        return boosters.Holds(boosters.heading.At(0, 132)).Holds([.. boosters.boosterUIs]);
    }

    public void Init(int levelIndex)
    {
        foreach (var booster in boosterUIs) booster.Init(levelIndex);
        heading.Node.Active = !boosterUIs.All(booster => booster.IsLocked);
        // Without the heading they would hang too low.
        foreach (var booster in boosterUIs) booster.Node.Anchored = booster.Node.Anchored with { Y = heading.Node.Active ? 0 : 18 };
    }

    public void Refresh()
    {
        foreach (var booster in boosterUIs) booster.Refresh();
    }

    /// <summary>Takes the chosen ones along. Free ones cost nothing.</summary>
    public BoosterIndex[] Use()
    {
        var selectedBoosters = boosterUIs.Where(booster => booster.IsSelected).ToArray();
        SettingsStore.Together(() =>
        {
            foreach (var booster in selectedBoosters)
                if (!booster.IsFree) Wallet.Use(booster.BoosterType, 1);
        });
        return [.. selectedBoosters.Select(booster => booster.BoosterIndex)];
    }

    void OnClickBooster(int index)
    {
        ButtonFeedback.Play();
        Tapped?.Invoke();
        var booster = boosterUIs[index];
        if (booster.IsLocked) ToastMessage.Show(LocalizationHelper.Format("It will open at Level {0}", booster.UnlockLevel));
        else ChooseAsync(booster).Forget();
    }

    /// <summary>What is bought is not taken along by itself, so the heading says how. A toast would hide it, and how many there are.</summary>
    async Task ChooseAsync(ReadyBoosterUI booster)
    {
        var before = booster.Count();
        await booster.OnClick();
        if (IsAlive) heading.Text = LocalizationHelper.GetString(booster.Count() > before ? "Tap it to take it along." : title);
    }
}
