using Record;
using Tessaro;

namespace Popups;

/// <summary>Asks once, after the tenth level, whether the player likes the game.</summary>
public sealed class HavingFunPopup : BasePopupHandler
{
    static int ClearedLevels => PlayerInfo.HighestClearedLevelIndex + 1;

    public static bool IsAvailableLevel => ClearedLevels > 9;
    public static bool NeedShowPopup => ClearedLevels >= 10 && !HaveEverSeen(nameof(HavingFunPopup));

    /// <summary>None when the player does not say.</summary>
    public static async Task<bool?> AskAsync() => await PopupManager.QueueAsync(nameof(HavingFunPopup)) as bool?;

    public static Node Build() => Kit.Message<HavingFunPopup>("Having fun?", "Do you like the game?", popup =>
    [
        Kit.Button("No", Tone.Sky, popup.OnClickNo, width: 252, size: 44),
        Kit.MainButton("YES", popup.OnClickYes, width: 284, size: 56),
    ], Kit.Kart(ColorIndex.Yellow, 2.5f, Shade.Tall), closes: false);

    public void OnClickYes() => Answer(true);
    public void OnClickNo() => Answer(false);

    static void Answer(bool isFun)
    {
        ButtonFeedback.Play();
        PopupManager.Close(isFun);
    }
}
