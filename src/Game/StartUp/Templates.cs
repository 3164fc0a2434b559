using KestromModule.CheatPad;
using KestromModule.CheatPadConsoleLogExtension;
using KestromModule.CheatPadTimeUtilityExtension;
using KestromModule.HotKeyView;
using KestromModule.PexoConsent;
using KestromModule.PexoPool;
using KestromPlatform.Lumeth.Template;
using Pages;
using Popups;
using Tessaro;
using ToastMessageSystem;
using Utility.CustomMouse;
using FadeTransition = PagePopupSystem.FadeTransition;

namespace Fennoway.Game;

/// <summary>Everything that is built by name: popups, pieces, rows. The name is the one that the code asks for.</summary>
public static class Templates
{
    public static void Register()
    {
        Resources.Register(nameof(IndicatorWithMessage), IndicatorWithMessage.Build);
        Resources.Register(nameof(PopupCurtainManager), PopupCurtainManager.Build);
        Resources.Register(nameof(ToastMessage), ToastMessageView.Build);
        Resources.Register(nameof(RewardItemPopup), RewardItemPopup.Build);
        RegisterPieces();
        RegisterEffects();
        Resources.Register(nameof(FadeTransition), FadeTransition.Build);
        Resources.Register(nameof(CustomMouse), CustomMouse.Build);
        Resources.Register(nameof(HotKeyView), HotKeyView.Build);
        RegisterPages();
        RegisterMap();
        RegisterPopups();
        RegisterConsent();
        RegisterCheatPad();
        RegisterLeaderboard();
    }

    static void RegisterPages()
    {
        Resources.Register(nameof(MainPage), MainPage.Build);
        Resources.Register(nameof(PlayPage), PlayPage.Build);
        Resources.Register(nameof(IngameBoosterTutorialDescHandler), IngameBoosterTutorialDescHandler.Build);
        Resources.Register(nameof(KitPage), KitPage.Build);
        if (Define.IsEditorBuild) Resources.Register(nameof(EditPage), EditPage.Build);
    }

    static void RegisterMap()
    {
        Resources.Register("Kart", KartHandler.BuildForMap);
        Resources.Register(nameof(LevelMapItem), LevelMapItem.Build);
        Resources.Register(nameof(LevelMapDummyItem), LevelMapDummyItem.Build);
    }

    static void RegisterPopups()
    {
        Resources.Register(nameof(ReadyPopup), ReadyPopup.Build);
        Resources.Register(nameof(ContinuePopup), ContinuePopup.Build);
        Resources.Register(nameof(ClearPopup), ClearPopup.Build);
        Resources.Register(nameof(FailPopup), FailPopup.Build);
        Resources.Register(nameof(ExitPopup), ExitPopup.Build);
        Resources.Register(nameof(QuitPopup), QuitPopup.Build);
        Resources.Register(nameof(TutorialPopup), TutorialPopup.Build);
        Resources.Register(nameof(SettingPopup), SettingPopup.Build);
        Resources.Register(nameof(RemoveAdsBundlePopup), RemoveAdsBundlePopup.Build);
        Resources.Register(nameof(HeartStorePopup), HeartStorePopup.Build);
        RegisterShop();
        Resources.Register(nameof(BoosterItemPopup), BoosterItemPopup.Build);
        Resources.Register(nameof(InputNamePopup), InputNamePopup.Build);
        Resources.Register(nameof(HavingFunPopup), HavingFunPopup.Build);
        Resources.Register(nameof(RateUsPopup), RateUsPopup.Build);
        Resources.Register(nameof(SendUsFeedbackPopup), SendUsFeedbackPopup.Build);
        Resources.Register(nameof(ReadyRibbonHardPopup), ReadyRibbonHardPopup.Build);
        Resources.Register(nameof(OstrelRaceProgressPopup), OstrelRaceProgressPopup.Build);
        Resources.Register(nameof(OstrelRaceEnterPopup), OstrelRaceEnterPopup.Build);
        Resources.Register(nameof(OstrelRaceSearchingPopup), OstrelRaceSearchingPopup.Build);
        Resources.Register(nameof(OstrelRaceRewardChestPopup), OstrelRaceRewardChestPopup.Build);
        Resources.Register(nameof(OstrelRaceRewardPopup), OstrelRaceRewardPopup.Build);
    }

    static void RegisterLeaderboard()
    {
        Resources.Register(nameof(LeaderboardPopup), LeaderboardPopup.Build);
        Resources.Register(LeaderboardItem.PoolName(typeof(LeaderboardPlayerItem)), LeaderboardPlayerItem.Build);
        Resources.Register(LeaderboardItem.PoolName(typeof(LeaderboardTeamItem)), LeaderboardTeamItem.Build);
        Resources.Register(LeaderboardItem.PoolName(typeof(LeaderboardFriendItem)), LeaderboardFriendItem.Build);
        Resources.Register(UIBlocker.PoolName, UIBlocker.Build);
    }

    static void RegisterConsent()
    {
        Resources.Register("PexoConsent", PexoConsentBehaviour.Build);
        Resources.Register(nameof(ConsentWorld), ConsentWorld.Build);
        Resources.Register(nameof(ConsentKR), ConsentKR.Build);
        Resources.Register(nameof(ConsentTargetingAds), ConsentTargetingAds.Build);
        Resources.Register(nameof(ATTHelper), ATTHelper.Build);
        Resources.Register("AccountDeletion/AccountDeletionConsentRoot", AccountDeletionRootPopup.Build);
        Resources.Register("AccountDeletion/AccountDeletionConsent.portrait", AccountDeletionConsentPopup.Build);
        Resources.Register("AccountDeletion/AccountDeletionConsent.landscape", AccountDeletionConsentPopup.Build);
        Resources.Register("AccountDeletion/AccountDeletionConfirm", AccountDeletionConfirmPopup.Build);
        Resources.Register("AccountDeletion/AccountDeletionComplete", AccountDeletionCompletePopup.Build);
        Resources.Register("AccountDeletion/AccountDeletionFail", AccountDeletionFailPopup.Build);
        Resources.Register("AccountDeletion/AccountDeletionUnknown", AccountDeletionFailPopup.BuildUnknown);
        Resources.Register("SessionExpired/SessionExpiredRoot", SessionExpiredRootPopup.Build);
        Resources.Register("SessionExpired/SessionExpiredQuit", SessionExpiredQuitPopup.Build);
    }

    static void RegisterCheatPad()
    {
        Resources.Register(nameof(CheatPadObject), CheatPadObject.Build);
        Resources.Register(nameof(PerformanceOverlay), PerformanceOverlay.Build);
        RegisterPooled(nameof(CheatPadTabView), CheatPadTabView.Build);
        RegisterPooled(nameof(CheatPadButton), CheatPadButton.Build);
        RegisterPooled(nameof(CheatView), CheatView.Build);
        RegisterPooled(nameof(SolverView), SolverView.Build);
        RegisterPooled(nameof(PlayRecordView), PlayRecordView.Build);
        RegisterPooled(nameof(TimeUtilityCheatView), TimeUtilityCheatView.Build);
        RegisterPooled(nameof(ConsoleLogCheatView), ConsoleLogCheatView.Build);
        RegisterPooled(nameof(ConsoleLogDrawer), ConsoleLogDrawer.Build);
        RegisterPooled(nameof(PexoConsentCheatView), PexoConsentCheatView.Build);
        RegisterPooled(nameof(AccountDeletionCheatView), AccountDeletionCheatView.Build);
    }

    static void RegisterPooled(string name, Func<Node> build) => Resources.Register(name, () =>
    {
        var item = build();
        item.Add<Recycler>();
        return item;
    });

    static void RegisterShop()
    {
        Resources.Register(nameof(StoreItemCoin), StoreItemCoin.Build);
        Resources.Register(nameof(StoreItemAdsFree), StoreItemAdsFree.Build);
        Resources.Register(nameof(ShopPopup), ShopPopup.Build);
        Resources.Register(nameof(BuySuccessPopup), BuySuccessPopup.Build);
        Resources.Register(nameof(BuyFailPopup), BuyFailPopup.Build);
        Resources.Register(nameof(NoConnectionPopup), NoConnectionPopup.Build);
        Resources.Register(nameof(NoAdsPopup), NoAdsPopup.Build);
        Resources.Register(nameof(DailySpinPopup), DailySpinPopup.Build);
        Resources.Register(nameof(WinstreakItem), WinstreakItem.Build);
        Resources.Register(nameof(WinstreakTire), WinstreakTire.Build);
        Resources.Register(nameof(WinstreakRewardDrawer), WinstreakRewardDrawer.Build);
        Resources.Register(nameof(WinstreakOpenPopup), WinstreakOpenPopup.Build);
    }

    /// <summary>What stands on the board, by the kind of its entity.</summary>
    static void RegisterPieces()
    {
        Resources.Register(nameof(EntityIndex.NormalPiece), NormalPieceView.Build);
        Resources.Register(nameof(EntityIndex.SpawnerPiece), SpawnerPieceView.Build);
        Resources.Register(nameof(EntityIndex.GoalPiece), GoalPieceView.Build);
        Resources.Register(nameof(EntityIndex.SinkerPiece), SinkerPieceView.Build);
        Resources.Register(nameof(EntityIndex.LockPanel), LockPanelView.Build);
        Resources.Register(nameof(EntityIndex.VisibleCover), VisibleCoverView.Build);
        Resources.Register(nameof(EntityIndex.InvisibleCover), InvisibleCoverView.Build);
        Resources.Register("CrashInvisibleCover", InvisibleCoverView.BuildCrash);
        Resources.Register("Entrybreaker", EntryBreakerHandler.Build);
    }

    static void RegisterEffects()
    {
        Resources.Register("MagnetShield", MagnetLooks.BuildShield);
        Resources.Register(nameof(CoinRewardGroup), CoinRewardGroup.Build);
        Resources.Register(nameof(Pages.FallGem), Pages.FallGem.Build);
        Resources.Register("coinGain", CoinLooks.BuildGain);
    }
}
