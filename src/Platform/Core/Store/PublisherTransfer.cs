namespace KestromPlatform.Core;

/// <summary>Notices that the game has a new publisher: the player agreed to the old one's terms only, so they are asked again.</summary>
public static class PublisherTransfer
{
    const string BEFORE_PUBLISHER_KEY = "publishertransfer_before_publisher_key";

    public enum PublisherTransferState
    {
        NotInitialized = 0,
        /// <summary>The player may come from a version that recorded no publisher.</summary>
        NotInitializedTavrun = 1,
        PublisherMatched = 2,
        PublisherNotMatched = 3,
    }

    /// <summary>Called once at every start, before the first scene.</summary>
    public static void Init()
    {
        var state = GetTransferState(out var currentPublisher);
        Debugger.Verbose($"PublisherTransfer. state:{state}");
        if (state == PublisherTransferState.PublisherMatched) return;
        SettingsStore.SetString(BEFORE_PUBLISHER_KEY, currentPublisher);
        if (state != PublisherTransferState.NotInitialized) DeleteConsent();
        SettingsStore.Save();
    }

    static PublisherTransferState GetTransferState(out string currentPublisher)
    {
        currentPublisher = PlatformContext.ConfigurationTable.pubid;
        var recorded = SettingsStore.GetString(BEFORE_PUBLISHER_KEY);
        if (string.IsNullOrWhiteSpace(recorded))
            return currentPublisher.Equals("tavrun", StringComparison.OrdinalIgnoreCase)
                ? PublisherTransferState.NotInitializedTavrun
                : PublisherTransferState.NotInitialized;
        return recorded == currentPublisher ? PublisherTransferState.PublisherMatched : PublisherTransferState.PublisherNotMatched;
    }

    static void DeleteConsent()
    {
        Debugger.Info("PublisherTransfer.DeleteConsent");
        foreach (var key in Enum.GetNames<Pexmora.Platform.CONSENT_DEPRECATED>()) SettingsStore.Delete(key);
        Pexmora.Platform.SetConsentAgree(Pexmora.Platform.CONSENT.TOS_Agreed, false);
        Pexmora.Platform.SetConsentAgree(Pexmora.Platform.CONSENT.Targeting_Ads_Agreed, false);
    }
}
