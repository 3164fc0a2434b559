namespace KestromPlatform.Ostrel;

/// <summary>One value of a service, shared by all who read it: fetched when it is older than its span, and once however many wait.</summary>
public class TimerCache<T>(TimeSpan expireTime, Func<Task<T?>> GetDataFunctionAsync, Func<T?>? GetDataFallbackFunction = null) where T : class
{
    DateTime updatedTime;

    /// <summary>Told each new value.</summary>
    public event Action<T>? OnUpdateCache;

    /// <summary>What there is now, however old.</summary>
    public T? CachedData { get; private set; }
    /// <summary>No fetch is running.</summary>
    public bool IsReady { get; private set; } = true;
    public bool IsReservedUpdate { get; private set; }
    public bool IsNeedUpdate => CachedData == null || Clock.Now - updatedTime > expireTime;
    public bool IsWillUpdate => IsNeedUpdate || IsReservedUpdate;

    /// <summary>Whether a refresh that was reserved while a fetch ran is still due after it.</summary>
    protected virtual bool KeepsReservation => false;

    /// <summary>The next reader gets a fresh value, whatever its age.</summary>
    public void ReserveUpdate() => IsReservedUpdate = true;

    /// <summary>The former value when no new one came.</summary>
    public async Task<T?> GetDataAsync()
    {
        await UpdateCacheIfNeed();
        return CachedData;
    }

    public async Task UpdateCacheIfNeed()
    {
        if (IsWillUpdate)
        {
            // The fetch that runs is fresh enough.
            if (!IsReady && !KeepsReservation) IsReservedUpdate = false;
            Update();
        }
        if (!IsReady) await Frame.Until(() => IsReady);
    }

    public void Update()
    {
        if (IsReady) FetchAsync().Forget();
    }

    /// <summary>Takes a value that came another way. A running fetch wins over it.</summary>
    public void ForceUpdate(T? data)
    {
        if (!IsReady) return;
        IsReservedUpdate = false;
        Store(data);
    }

    async Task FetchAsync()
    {
        var wasReserved = IsReservedUpdate;
        (IsReady, IsReservedUpdate) = (false, false);
        T? data = null;
        try
        {
            data = await GetDataFunctionAsync() ?? GetDataFallbackFunction?.Invoke();
            Store(data);
        }
        finally
        {
            // What was due and has not come is still due.
            IsReservedUpdate |= wasReserved && data == null;
            IsReady = true;
        }
    }

    void Store(T? data)
    {
        if (data == null) return;
        CachedData = data;
        OnUpdateCache?.Invoke(data);
        updatedTime = Clock.Now;
    }
}
