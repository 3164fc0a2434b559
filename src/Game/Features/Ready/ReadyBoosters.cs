using Record;
using Tessaro;
using ToastMessageSystem;

namespace Popups;

/// <summary>The boosters to start a level with, side by side.</summary>
public sealed class ReadyBoosters : Component
{
    ReadyBoosterUI[] boosterUIs = [];
    int levelIndex;

    public IReadOnlyList<ReadyBoosterUI> All => boosterUIs;
    public event Action? Tapped;

    /// <param name="heading">Also tells who has bought one what to do with it. A toast would hide it and how many there are.</param>
    public static ReadyBoosters Build(Label heading)
    {
        var boosters = Kit.Box(568, 270).Add<ReadyBoosters>();
        var (all, width) = (BoosterInfo.Ready, 512f / BoosterInfo.Ready.Count);
        boosters.boosterUIs =
            [.. all.Select((info, i) => ReadyBoosterUI.Build(info, () => boosters.OnClickBooster(i)).At((i - (all.Count - 1) / 2f) * width, 0))];
        var usual = heading.Text;
        boosters.Tapped += () => heading.Text = usual;
        foreach (var booster in boosters.boosterUIs) booster.Bought += () => heading.Text = LocalizationHelper.GetString("Tap it to take it along.");
        return boosters.Holds([.. boosters.boosterUIs]);
    }

    public void Init(int levelIndex)
    {
        this.levelIndex = levelIndex;
        foreach (var booster in boosterUIs) booster.Init(levelIndex);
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
        if (levelIndex + 1 < booster.UnlockLevel) ToastMessage.Show(LocalizationHelper.Format("It will open at Level {0}", booster.UnlockLevel));
        else booster.OnClick().Forget();
    }
}
