namespace KestromModule.StoreUpdateBase;

/// <summary>Knows whether the player should get a newer version: the most urgent that the maker suggests and the store has.</summary>
public static partial class StoreUpdateChecker
{
    const int PatienceOfCallers = 5;

    sealed class State
    {
        public bool IsProgressing = true, Disabled;
        public IStoreVersionGetter? StoreVersionGetter;
        public IVersionSuggestionsGetter? VersionSuggestionsGetter;
        public ISystemUpdatePopupHandler? SystemUpdatePopupHandler;
        public LocalVersionGetter LocalVersionGetter = new();
        public VersionSuggestion? VersionSuggestion;
        public Action<VersionSuggestion?>? CheckCompleted;
    }

    static State My => Run.Get<State>();

    // Whom it asks. Set at the start of the game.
    public static IStoreVersionGetter? StoreVersionGetter { get => My.StoreVersionGetter; set => My.StoreVersionGetter = value; }
    public static IVersionSuggestionsGetter? VersionSuggestionsGetter { get => My.VersionSuggestionsGetter; set => My.VersionSuggestionsGetter = value; }
    public static ISystemUpdatePopupHandler? SystemUpdatePopupHandler { get => My.SystemUpdatePopupHandler; set => My.SystemUpdatePopupHandler = value; }
    public static LocalVersionGetter LocalVersionGetter { get => My.LocalVersionGetter; set => My.LocalVersionGetter = value; }

    /// <summary>Until a check has ended well.</summary>
    public static bool IsProgressing => My.IsProgressing;
    public static bool IsNeedUpdate => !IsProgressing && IsWanted;

    /// <summary>True for one caller only.</summary>
    public static bool IsNeedUpdateOnce
    {
        get
        {
            var isNeeded = IsNeedUpdate;
            DisableStoreUpdate();
            return isNeeded;
        }
    }

    static bool IsWanted => My.VersionSuggestion != null && !My.Disabled;

    /// <summary>Waits for a check that is on its way, but not longer than that.</summary>
    public static async Task<bool> IsNeedUpdateAsync(float timeOutSeconds)
    {
        var end = Frame.Time + timeOutSeconds;
        await Frame.Until(() => !IsProgressing || Frame.Time >= end);
        return IsWanted;
    }

    public static async Task<bool> IsStoreUpdated(Action<bool>? result = null)
    {
        var isNeeded = await IsNeedUpdateAsync(PatienceOfCallers);
        result?.Invoke(isNeeded);
        return isNeeded;
    }

    public static VersionSuggestion? GetVersionSuggestion() => My.VersionSuggestion;
    /// <summary>Until the game ends.</summary>
    public static void DisableStoreUpdate() => My.Disabled = true;

    /// <summary>Called with each check that ends; at once when one has.</summary>
    public static void AddCallback(Action<VersionSuggestion?> onCheckCompleted)
    {
        if (IsProgressing) My.CheckCompleted += onCheckCompleted;
        else onCheckCompleted(My.VersionSuggestion);
    }

    public static bool IsAvailableSystemUpdatePopup() => SystemUpdatePopupHandler?.IsAvailable ?? false;
    public static void ShowSystemUpdatePopup() => SystemUpdatePopupHandler?.Show().Forget();
}
