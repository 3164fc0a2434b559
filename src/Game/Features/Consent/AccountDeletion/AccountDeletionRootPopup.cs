using KestromModule.CheatPad;

namespace KestromModule.PexoConsent;

/// <summary>Holds the popups around the end of an account while one of them is seen.</summary>
public sealed class AccountDeletionRootPopup : Component, ICheatPadViewCreator
{
    const string Folder = "AccountDeletion/";

    readonly Answer<bool> isAgreed = new();

    public static Node Build() => ConsentLayer.Build<AccountDeletionRootPopup>();

    public string GetTabTitle() => "AccountDeletion";
    public string GetPrefabName() => nameof(AccountDeletionCheatView);

    protected override void WhenEnabled() => CheatPadManager.Instance.CheatPadObject?.AddCheatPadView(this, GetPrefabName(), isOn: false);
    protected override void WhenDisabled() => CheatPadManager.Instance.CheatPadObject?.RemoveCheatPadView(GetPrefabName());

    public static AccountDeletionRootPopup Instantiate() =>
        Resources.Build(Folder + "AccountDeletionConsentRoot", Scene.Kept.Root)!.Get<AccountDeletionRootPopup>()!;

    public Task<bool> Show()
    {
        var consent = Open<AccountDeletionConsentPopup>("AccountDeletionConsent.portrait");
        consent.OnDidClickAgree += () => ShowConfirmPopup(consent);
        consent.OnDidClickClose += () => isAgreed.Set(false);
        return isAgreed.Task;
    }

    /// <summary>Its close button leads back to the first one.</summary>
    void ShowConfirmPopup(AccountDeletionConsentPopup consent)
    {
        consent.Hide();
        var popup = Open<AccountDeletionConfirmPopup>("AccountDeletionConfirm");
        popup.OnDidClickAgree += () => isAgreed.Set(true);
        popup.OnDidClickClose += () =>
        {
            popup.Node.DestroyNow();
            consent.Show();
        };
    }

    public Task ShowFailPopup(bool isKnown)
    {
        var isRead = new Answer<bool>();
        Open<AccountDeletionFailPopup>(isKnown ? "AccountDeletionFail" : "AccountDeletionUnknown").OnDidClickOk += () => isRead.Set(true);
        return isRead.Task;
    }

    public Task ShowCompletePopup()
    {
        var isRead = new Answer<bool>();
        Open<AccountDeletionCompletePopup>("AccountDeletionComplete").OnDidClickOk += () => isRead.Set(true);
        return isRead.Task;
    }

    T Open<T>(string name) where T : AccountDeletionPopupBase
    {
        var popup = Resources.Build(Folder + name, Node)!.Get<T>()!;
        popup.Show();
        return popup;
    }
}
