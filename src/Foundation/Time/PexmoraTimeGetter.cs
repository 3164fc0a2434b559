using System.Globalization;
using KestromModule.Network;

namespace KestromModule.TimeUtility.Implements;

/// <summary>The time service of the house: its whole answer is fourteen digits.</summary>
public sealed class PexmoraTimeGetter : BaseTimeGetter
{
    const DateTimeStyles Universal = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    public override async Task<(bool isSuccess, DateTime time, float jumpSeconds)> GetTime()
    {
        var (error, resp) = await WebRequestHelper.Get(TimeAddress.Service, 5, BeginAnew());
        return !error.isNetworkError && DateTime.TryParseExact(resp, "yyyyMMddHHmmss", CultureInfo.InvariantCulture, Universal, out var time)
            ? (true, time, 0)
            : default;
    }
}
