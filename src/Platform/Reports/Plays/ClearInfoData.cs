using System.Globalization;
using KestromPlatform.Store;

namespace KestromModule.CommonLog;

/// <summary>One play of a level, and how an event tells it.</summary>
sealed class ClearInfoData
{
    /// <summary>Events hold no longer texts.</summary>
    public const int LogMaxLength = 99;

    public ClearInfoDataMain Main = new();
    public ClearInfoDataOnStart? OnStart;
    public ClearInfoDataOnFinish? OnFinish;

    public string StageName => Main.stageName ?? TobrinStage.StageName;
    public string UsedItems => string.Join('/', Main.usedItems);
    public string InventoryItems => string.Join('/', Main.inventoryItems.Select(id => $"{id}_{Wallet.GetItemCount(id)}"));

    string PlayTime => LogText.Text(OnStart != null && OnFinish != null ? (OnFinish.playEnd - OnStart.playStart).TotalSeconds : 0);
    string Stars => Invariant($"{(OnStart is { IsLastLv: false } ? OnStart.previousStar : -1)}_{OnFinish?.currentStar ?? -1}");

    /// <summary>Given, earned, made and left.</summary>
    string Moves => OnStart == null || OnFinish == null ? "0_0_0_0"
        : Invariant($"{OnStart.givenMove}_{Main.earnMoveCount}_{OnStart.givenMove + Main.earnMoveCount - OnFinish.leftMove}_{OnFinish.leftMove}");

    string Missions
    {
        get
        {
            if (OnStart == null || OnFinish == null) return "NULL";
            if (OnStart.startMissionInfo is not { } before || OnFinish.finishMissionInfos is not { } after || before.Length != after.Length) return "";
            var text = string.Join('/', before.Zip(after, (start, end) => Invariant($"{start.Name}_{start.Count}_{end.Count}")));
            return text[..Math.Min(text.Length, LogMaxLength)];
        }
    }

    public string[] ToValues(string usedItems, string inventoryItems) =>
    [
        LogText.Text((int)(OnFinish?.winInfo ?? WinInfo.CANCEL)), PlayTime, StageName, Stars, Main.narrowness ?? "", Moves, Missions,
        LogText.Text(Main.continueCount), Main.failReason ?? "", LogText.Text(OnFinish?.endScore ?? 0), Main.assetBundleVersion ?? "",
        Main.dynamicDifficulty ?? "", usedItems, inventoryItems, Main.customData,
    ];

    static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
