using Pexmora.Promotion;
using Record;
using Utility;

namespace Fennoway.Game;

/// <summary>What all popups of the game have in common: a place above those below, a dark curtain behind the top one, three ways to close it,
/// and a note of when it was seen.</summary>
public abstract class BasePopupHandler : PopupHandler
{
    const int StepBetweenPopups = 1000;

    sealed class State { public int AdditionalSortingOrder; }

    Canvas? canvas;
    PopupTitleHolder? titleHolder;

    public static int AdditionalSortingOrder
    {
        get => Run.Get<State>().AdditionalSortingOrder;
        set => Run.Get<State>().AdditionalSortingOrder = value;
    }

    protected int BaseSortingOrder => -5000;
    public Canvas? Canvas => canvas ??= Node.Below<Canvas>(withInactive: true);

    protected PopupTitleHolder TitleHolder => titleHolder ??= Node.Below<PopupTitleHolder>(withInactive: true)!;

    public virtual bool AutoCurtain => true;
    public virtual bool AutoSetSortingOrder => true;
    /// <summary>After a level an ad may come before it closes.</summary>
    protected virtual bool EndsLevel => false;
    /// <summary>What it answers when it is closed by the curtain or the back key.</summary>
    public virtual object? DefaultCloseParam => null;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if (Canvas is { } own && AutoSetSortingOrder)
            own.Order = AdditionalSortingOrder + BaseSortingOrder + PopupManager.GetPopupStackCount() * StepBetweenPopups;
    }

    public override void OnDidEnter(object? param)
    {
        base.OnDidEnter(param);
        DatePrefsHelper.SetDidToday(GetShowCheckKey(Name), true);
        SetHaveEverSeen(Name, true);
    }

    public virtual bool CanEscape() => !ScreenLock.IsLock && !ScreenMultiLock.IsLock && PopupManager.CurrentPopup == this;

    public override void OnEscape() => CloseByChoice();
    public virtual void OnClickCurtain() => CloseByChoice();

    public virtual void OnClickClose()
    {
        ButtonFeedback.Play();
        if (!TryShowInterstitial()) PopupManager.CloseByName(Name);
    }

    /// <summary>Its title bar in the look of that level.</summary>
    public void SetTheme(int levelIndex) => TitleHolder.SetTheme(ThemeHelper.GetTheme(levelIndex));

    /// <summary>Two bars of one look, one right above the other, would be one too many.</summary>
    protected void CoverTitleBelow()
    {
        if (PopupManager.GetOpenedPopups.SkipLast(1).LastOrDefault() is BasePopupHandler below && below.Node.Below<PopupPanel>() is { } panel)
            Node.Below<PopupPanel>()!.Top = panel.Top;
    }

    string Name => GetType().Name;

    void CloseByChoice()
    {
        if (CanEscape()) PopupManager.Close(DefaultCloseParam);
    }

    /// <summary>The popup closes when the ad has closed.</summary>
    bool TryShowInterstitial()
    {
        if (!EndsLevel || StoreData.IsAdsFree) return false;
        if (AdManager.Instance is not { } ads || !ads.IsPossibleToShowInterstitial(Name, isEnter: false)) return false;
        try
        {
            ConnectionStepLogHelper.SendInterstitialStart(PlayerInfo.HighestOpenedLevelIndex + 1);
            ads.ShowInterstitial(Name, isEnter: false, onClose: _ =>
            {
                PopupManager.CloseByName(Name);
                ConnectionStepLogHelper.SendInterstitialEnd(PlayerInfo.HighestOpenedLevelIndex + 1);
            });
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }

    public static string GetShowCheckKey(string popupName) => $"DID_SHOW_{popupName}_KEY";
    public static string GetLifetimeShowCheckKey(string popupName) => $"HAVE_EVER_SEEN_{popupName}_KEY";
    public static bool DidShowToday(string popupName) => DatePrefsHelper.GetDidToday(GetShowCheckKey(popupName));
    public static bool DidShowThisWeek(string popupName) => DatePrefsHelper.GetDidThisWeek(GetShowCheckKey(popupName));
    public static bool HaveEverSeen(string popupName) => PrefsHelper.GetBool(GetLifetimeShowCheckKey(popupName));
    public static void SetHaveEverSeen(string popupName, bool value) => PrefsHelper.SetBool(GetLifetimeShowCheckKey(popupName), value);

    public static void DeleteShowPopupHistory(string popupName)
    {
        if (!Define.IsTesting) return;
        SettingsStore.Delete(GetLifetimeShowCheckKey(popupName));
        SettingsStore.Delete(GetShowCheckKey(popupName));
    }
}
