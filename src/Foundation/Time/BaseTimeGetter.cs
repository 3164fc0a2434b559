namespace KestromModule.TimeUtility;

/// Has one question on its way at most; disposing it gives that one up.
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

    /// Gives up an earlier question.
    protected CancellationToken BeginAnew()
    {
        InvokeCancelTokenSource();
        cancelTokenSrc = new CancellationTokenSource();
        return cancelTokenSrc.Token;
    }
}
