using KestromModule.Core;

namespace KestromModule.CommonLog;

/// <summary>Counts from 1 each day.</summary>
sealed class DailyOrder(string key, string dateKey)
{
    readonly IntPrefs order = new(key);
    readonly DateTimePrefs date = new(dateKey, DateTime.MinValue);

    public int Next()
    {
        var isNewDay = date.Get() < Clock.Now.Date;
        if (isNewDay) date.Set(Clock.Now.Date);
        order.Set(isNewDay ? 1 : order.Get() + 1);
        return order.Get();
    }
}
