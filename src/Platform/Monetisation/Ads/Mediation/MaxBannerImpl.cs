/*
 * Keeps a status in step with the kit's banner: Load takes it from Init to Loaded, Show and Hide
 * switch it between the states of those names, and Destroy returns it to Init. Load and Reload
 * wait until the mediation is ready, while Show, Hide and Destroy act at once on the status they
 * find.
 */
namespace Pexmora.Promotion;

/// <summary>The mediation's banner, at the lower edge of the screen.</summary>
public sealed class MaxBannerImpl : Banner
{
    const string TAG = nameof(MaxBannerImpl);

    public enum Status { Init = 0, Loaded = 1, Show = 2, Hide = 3 }

    readonly string unitId;
    readonly AdSize bannderSize;
    Status status;

    public MaxBannerImpl(string key, AdSize size)
    {
        (unitId, bannderSize) = (key, size);
        Initialize();
    }

    public override void Initialize() => Debugger.Log($"{TAG}] Initialize()");
    public override bool IsVisibleImpl() => status == Status.Show;
    public override bool IsLoadableImpl() => true;
    public override bool IsLoadedImpl() => status != Status.Init;
    public override bool IsHiddenImpl() => status == Status.Hide;
    public override int GetBannerHeightInPixel() => AdManager.GetBannerHeightInPixel();

    public override void Load(Action<bool>? onLoaded)
    {
        Debugger.Log($"{TAG}] Load Called");
        MaxMediationHelper.DoWithInitSafety(() =>
        {
            Debugger.Log($"{TAG}] Load() BannerSize {bannderSize}");
            // A null keeps the callback of an earlier Load, so Reload, which passes null, still
            // reports to it.
            if (onLoaded != null) admanagerCallback.OnAdLoad = onLoaded;
            AdKit.Banners.Create(unitId);
            status = Status.Loaded;
            // Told a frame later, when Load has returned; the callback is looked up only then.
            TaskManager.DoNextFrame(() => admanagerCallback.OnAdLoad?.Invoke(true));
        });
    }

    public override void Reload()
    {
        Debugger.Log($"{TAG}] Reload Called");
        MaxMediationHelper.DoWithInitSafety(() =>
        {
            // Checked inside the delayed action, as the manager may have stopped while it waited.
            if (AdManager.Instance is not { Running: true })
            {
                Debugger.Log($"{TAG}] Reload() Failed. AdManager isnt running");
                return;
            }
            Destroy();
            Initialize();
            Load(null);
        });
    }

    public override void Show()
    {
        Debugger.Log($"{TAG}] Show()");
        if (!IsThere()) return;
        AdKit.Banners.Show(unitId);
        status = Status.Show;
    }

    public override void Hide()
    {
        Debugger.Log($"{TAG}] Hide()");
        // A banner that is loaded but not on show stays Loaded and is not marked Hide.
        if (!IsThere() || status != Status.Show) return;
        AdKit.Banners.Hide(unitId);
        status = Status.Hide;
    }

    public override void Destroy()
    {
        Debugger.Log($"{TAG}] Destroy()");
        // In Init there is no banner to remove, so a second Destroy does not reach the kit.
        if (status != Status.Init) AdKit.Banners.Destroy(unitId);
        status = Status.Init;
    }

    bool IsThere()
    {
        if (status == Status.Init) Debugger.LogWarning($"{TAG}] Max instance is not loaded");
        return status != Status.Init;
    }
}
