namespace KestromModule.TimeUtility;

/// <summary>Has one question on its way at most; disposing it gives that one up.</summary>
public abstract class BaseTimeGetter : ITimeGetter, IDisposable
{
    CancellationTokenSource? cancelTokenSrc;

    public virtual void Dispose() => InvokeCancelTokenSource();

    public abstract Task<(bool isSuccess, DateTime time, float jumpSeconds)> GetTime();

    protected void InvokeCancelTokenSource()
    {
        cancelTokenSrc?.Cancel();
        cancelTokenSrc?.Dispose();
        cancelTokenSrc = null;
    }

    /// <summary>Gives up an earlier question.</summary>
    protected CancellationToken BeginAnew()
    {
        InvokeCancelTokenSource();
        cancelTokenSrc = new CancellationTokenSource();
        return cancelTokenSrc.Token;
    }
}
