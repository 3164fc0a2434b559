using KestromModule.Network;

namespace KestromModule.TimeUtility.Implements;

/// <summary>Any address that answers {"now": milliseconds since 1970, "diff": milliseconds to jump}.</summary>
public sealed class CustomTimeGetter(string url) : BaseTimeGetter
{
    sealed record Reply(long? now, long? diff);

    public override async Task<(bool isSuccess, DateTime time, float jumpSeconds)> GetTime()
    {
        var (error, resp) = await WebRequestHelper.Get(url, 5, BeginAnew());
        if (error.isNetworkError || resp == null) return default;
        var reply = Json.Read<Reply>(resp);
        return (reply?.now != null, reply?.now?.ToDateTime() ?? default, (reply?.diff ?? 0) * 0.001f);
    }
}
