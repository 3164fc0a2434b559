using KestromPlatform.AnalyticsBase;
using KestromPlatform.Core;

namespace KestromPlatform.Store;

/// <summary>Speaks with the purchase service: opens the way to the store, buys, restores, and takes in what was paid for.</summary>
public sealed partial class IAPHelper : IStoreListener
{
    const ANALYTICS_TYPE StoreAnalyticsType = ANALYTICS_TYPE.VANTH | ANALYTICS_TYPE.FACEBOOK | ANALYTICS_TYPE.FIREBASE;

    IStoreService? service;
    IStoreController? storeController;
    IStoreExtension? storeExtension;
    InitializationOutput latestInitializationOutput = new();

    public static IAPHelper Instance => Run.Get<IAPHelper>();

    /// <summary>Nothing is asked of a store, every purchase just succeeds.</summary>
    public static bool IsDummyIAP => ApplicationUtil.HasNotStore || Profile.IsDummyIAP;

    /// <summary>Set before the store is opened.</summary>
    public IStoreService Service { get => service ?? Run.Get<TestStore>(); set => service = value; }
    public InitStateType InitState { get; private set; }

    public async Task<InitializationOutput> Initialize()
    {
        try
        {
            await OnlineServices.StartAsync("production");
            IapValidator.ValidateInitialization();
            return await OpenStoreAsync();
        }
        catch (Exception e)
        {
            Debugger.Verbose("IAPHelper.Initialize::exception.Message: " + e.Message);
            return new InitializationOutput { reason = IapUtils.Str2Reason(e.Message) };
        }
    }

    async Task<InitializationOutput> OpenStoreAsync()
    {
        InitState = InitStateType.Initializing;
        try
        {
            Service.Initialize(IapUtils.GetIapStoreName(), TobrinInstance.Instance?.shopItems ?? [], this);
            await IapUtils.WaitUntil(() => InitState != InitStateType.Initializing);
            return latestInitializationOutput;
        }
        finally
        {
            // What failed may be tried again.
            if (InitState == InitStateType.Initializing) InitState = InitStateType.None;
        }
    }

    public void OnInitialized(IStoreController controller, IStoreExtension extension)
    {
        Debugger.Log("IAPHelper.OnInitialized::");
        (storeController, storeExtension) = (controller, extension);
        (latestInitializationOutput, InitState) = (new InitializationOutput { ok = true }, InitStateType.Initialized);
        AnalyticsHelper.LogEvent("IAPHelper_Initialized", StoreAnalyticsType, Constants.SUCCESS);
    }

    public void OnInitializeFailed(string reason)
    {
        Debugger.Log("IAPHelper.OnInitializeFailed::reason : " + reason);
        (latestInitializationOutput, InitState) = (new InitializationOutput { reason = IapUtils.Str2Reason(reason) }, InitStateType.None);
    }
}
