namespace KestromPlatform.Ump;

/// <summary>Has the form ready when the game wants to show it.</summary>
public sealed class MaxUmpConsent : IUmpConsent
{
    sealed class State { public UmpResult Start = new(UmpStatusType.BeforeLoad, ""); }

    static ConsentKit Kit => ConsentKit.Shared;

    public static UmpStatusType Status => Run.Get<State>().Start.status;
    public static string Message => Run.Get<State>().Start.message;

    /// <summary>Once, before the first scene.</summary>
    public static void Load() => LoadAsync().Forget();

    static async Task LoadAsync()
    {
        var my = Run.Get<State>();
        try
        {
            my.Start = await PrepareAsync();
        }
        catch (Exception e)
        {
            // The game's start waits for an answer.
            Log.Exception(e);
            my.Start = new(UmpStatusType.UpdateError, e.Message);
        }
    }

    static async Task<UmpResult> PrepareAsync()
    {
        if (await UpdateAsync() is { } failure) return failure;
        if (Kit.Status is ConsentStatus.Obtained) return Told(UmpStatusType.Obtained);
        if (Kit.Status is ConsentStatus.NotRequired) return Told(UmpStatusType.NotRequired);
        return await LoadFormAsync(UmpStatusType.LoadError) ?? new(UmpStatusType.ReadyToShow, "");
    }

    public async Task<UmpResult> Show()
    {
        if (Status == UmpStatusType.BeforeLoad) await Frame.Until(() => Status != UmpStatusType.BeforeLoad);
        return Status == UmpStatusType.ReadyToShow ? await AskAsync() : Run.Get<State>().Start;
    }

    public async Task<UmpResult> ShowAgain()
    {
        if (await UpdateAsync() is { } failure) return failure;
        if (Kit.Status is ConsentStatus.NotRequired) return Told(UmpStatusType.NotRequired);
        return await LoadFormAsync(UmpStatusType.ShowError) ?? await AskAsync();
    }

    static async Task<UmpResult?> UpdateAsync()
    {
        if (await Kit.UpdateAsync() is { } error)
        {
            Debugger.Log("update error !!");
            return new(UmpStatusType.UpdateError, error);
        }
        Debugger.Log("Consent information updated.");
        return null;
    }

    static async Task<UmpResult?> LoadFormAsync(UmpStatusType otherwise)
    {
        Debugger.Log("Load the initial consent request form for the user.");
        if (await Kit.LoadFormAsync() is not { } error) return null;
        Debugger.Log("ConsentForm.Load .. error : " + error);
        return new(otherwise, error);
    }

    static async Task<UmpResult> AskAsync()
    {
        if (await Kit.ShowFormAsync() is { } error)
        {
            Debugger.Log("ConsentForm.Show .. error : " + error);
            return new(UmpStatusType.ShowError, error);
        }
        Debugger.Log("Show success");
        return Cmp.CMPDataAccess.IsAgreed() ? new(UmpStatusType.Agreed, "Agreed") : new(UmpStatusType.Rejected, "Reject");
    }

    static UmpResult Told(UmpStatusType status)
    {
        var message = $"ConsentStatus is {status}";
        Debugger.Log(message);
        return new(status, message);
    }
}
