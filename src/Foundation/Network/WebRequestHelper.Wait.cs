namespace KestromModule.Network;

// How a request runs and ends.
public static partial class WebRequestHelper
{
    /// <summary>A longer frame is a pause or a hitch, in which nothing could arrive.</summary>
    const float LongestCountedFrame = 0.5f;
    const int MostRedirects = 10;

    enum CustomError { None, Cancel, TimeOut }

    sealed class State
    {
        public int nextReqId = 1;
        public readonly SortedSet<int> runningReqs = [], stopReqs = [];
    }

    static State My => Run.Get<State>();

    public static void StopRequest(int reqId)
    {
        if (My.runningReqs.Contains(reqId)) My.stopReqs.Add(reqId);
    }

    public static void CancelAllRequest() => My.stopReqs.UnionWith(My.runningReqs);

    static int Start<T>(HttpCall call, float timeout, ProgressCallback? progress, Func<HttpTransfer, T> payload, Action<WebRequestError, T?> callback)
    {
        var reqId = ++My.nextReqId;
        Complete().Forget();
        return reqId;

        async Task Complete()
        {
            var (www, ending) = await WaitForRequest(call, timeout, reqId, progress);
            if (ending == CustomError.None) callback(new WebRequestError(www), payload(www));
            else callback(WebRequestError.Ended(ending == CustomError.Cancel ? CANCELED : TIME_OUT), default);
        }
    }

    static async Task<(WebRequestError, T?)> Await<T>(HttpCall call, float timeout, Func<HttpTransfer, T> payload, CancellationToken cancel = default)
    {
        var (www, ending) = await WaitForRequest(call, timeout, ++My.nextReqId, cancel: cancel);
        return ending switch
        {
            CustomError.None => (new WebRequestError(www), payload(www)),
            CustomError.TimeOut => (WebRequestError.Ended(TIME_OUT), default),
            _ => throw new WebRequestException("Canceled"),
        };
    }

    /// <summary>Looks once a frame whether the request is done, stopped, or silent for longer than the time-out.</summary>
    static async Task<(HttpTransfer www, CustomError ending)> WaitForRequest(
        HttpCall call, float timeout, int reqId, ProgressCallback? progress = null, CancellationToken cancel = default)
    {
        var (idle, seen, redirects) = (0f, 0f, 0);
        var (running, stopping) = (My.runningReqs, My.stopReqs);
        var www = Http.Send(call);
        running.Add(reqId);
        try
        {
            while (!stopping.Contains(reqId))
            {
                if (www.IsDone)
                {
                    if (redirects++ == MostRedirects || RedirectOf(call, www) is not { } next) return (www, CustomError.None);
                    www = Http.Send(call = next);
                }
                if (www.Progress != seen)
                {
                    seen = www.Progress;
                    try { progress?.Invoke(seen); }
                    catch (Exception e) { Log.Exception(e); }
                    idle = 0;
                }
                if (idle > timeout) return (www, CustomError.TimeOut);
                await Frame.Next(cancel);
                if (Frame.UnscaledDelta < LongestCountedFrame) idle += Frame.UnscaledDelta;
            }
            return (www, CustomError.Cancel);
        }
        finally
        {
            if (!www.IsDone) www.Abort();
            running.Remove(reqId);
            stopping.Remove(reqId);
        }
    }

    /// <summary>Only what carries neither body nor headers goes on to another address, and never from a safe one to an open one.</summary>
    static HttpCall? RedirectOf(HttpCall call, HttpTransfer www)
    {
        if (call.Method == "POST" || www.Status is not (301 or 302 or 303 or 307 or 308)) return null;
        var location = www.Headers.FirstOrDefault(header => header.Key.Equals("Location", StringComparison.OrdinalIgnoreCase)).Value;
        var source = new Uri(call.Url);
        if (!Uri.TryCreate(source, location, out var target)) return null;
        return source.Scheme == "https" && target.Scheme != "https" ? null : call with { Url = target.AbsoluteUri };
    }
}
