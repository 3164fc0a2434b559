using KestromModule.CheatPad;

namespace KestromModule.PexoConsent;

/// <summary>Opens the windows in which the player agrees, one at a time. While one asks, touches reach nothing else.</summary>
public sealed partial class PexoConsentBehaviour : Component, ICheatPadViewCreator
{
    /// <summary>Europe has no terms of its own.</summary>
    public enum WindowType { ConsentKR = 0, ConsentEU = 1, ConsentWorld = 2, TargetingAds = 3, ATT = 4 }

    Action? _callback;
    /// <summary>A window, or what leads to the phone's own.</summary>
    Component? window;
    PexoConsentSetting? setting;

    public static PexoConsentBehaviour Instance =>
        Scene.First<PexoConsentBehaviour>() ?? Resources.Build("PexoConsent", Scene.Current.Root)!.Get<PexoConsentBehaviour>()!;

    public PexoConsentSetting Setting => setting ??= PexoConsentSetting.Load();

    public static Node Build() => ConsentLayer.Build<PexoConsentBehaviour>();

    public string GetTabTitle() => "PexoConsent";
    public string GetPrefabName() => nameof(PexoConsentCheatView);

    protected override void WhenEnabled() => CheatPadManager.Instance.CheatPadObject?.AddCheatPadView(this, GetTabTitle(), isOn: false);
    protected override void WhenDisabled() => CheatPadManager.Instance.CheatPadObject?.RemoveCheatPadView(GetTabTitle());

    /// <summary>Asks for the terms of the player's country, once.</summary>
    public void Begin(Action? callback)
    {
        _callback = callback;
        ScreenLock.Lock();
        try
        {
            if (Pexmora.Platform.IsTOSAgreed || Setting.IsEmpty) FinishConsent();
            else ShowWindow(NativeInterface.GetCurrentLocaleID().Contains("KR") ? WindowType.ConsentKR : WindowType.ConsentWorld);
        }
        catch
        {
            ScreenLock.Unlock();
            CloseWindow();
            throw;
        }
    }

    public void ShowWindow(WindowType type)
    {
        CloseWindow();
        switch (type)
        {
            case WindowType.ConsentKR:
                Ask<ConsentKR>().OnDidClickStartPlaying += FinishConsent;
                break;
            case WindowType.ConsentEU or WindowType.ConsentWorld:
                Ask<ConsentWorld>().OnDidClickStartPlaying += FinishConsent;
                break;
            case WindowType.TargetingAds:
                Ask<ConsentTargetingAds>().OnDidClickSave += FinishConsent;
                break;
            case WindowType.ATT:
                Open<ATTHelper>().ShowPrePrompt();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(type), type, null);
        }
    }

    T Ask<T>() where T : ConsentWindow
    {
        var opened = Open<T>();
        opened.Initialize(Setting);
        opened.Show();
        return opened;
    }

    T Open<T>() where T : Component
    {
        var opened = Resources.Build(typeof(T).Name, Node)!.Get<T>()!;
        window = opened;
        return opened;
    }

    void FinishConsent()
    {
        ScreenLock.Unlock();
        CloseWindow();
        TaskManager.ExecuteOnMainThread(_callback);
    }

    void CloseWindow()
    {
        window?.FadeAwayAsync().Forget();
        window = null;
    }
}
