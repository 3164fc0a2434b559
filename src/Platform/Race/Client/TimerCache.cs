namespace KestromPlatform.Ostrel;

/// One value of a service, shared by all who read it: fetched when it is older than its span, and once however many wait.
public class TimerCache<T>(TimeSpan expireTime, Func<Task<T?>> GetDataFunctionAsync, Func<T?>? GetDataFallbackFunction = null) where T : class
{
    DateTime updatedTime;

    /// Told each new value.
    public event Action<T>? OnUpdateCache;

    /// What there is now, however old.
    public T? CachedData { get; private set; }
    /// No fetch is running.
    public bool IsReady { get; private set; } = true;
    public bool IsReservedUpdate { get; private set; }
    public bool IsNeedUpdate => CachedData == null || Clock.Now - updatedTime > expireTime;
    public bool IsWillUpdate => IsNeedUpdate || IsReservedUpdate;

    /// Whether a refresh that was reserved while a fetch ran is still due after it.
    protected virtual bool KeepsReservation => false;

    /// The next reader gets a fresh value, whatever its age.
    public void ReserveUpdate() => IsReservedUpdate = true;

    /// The former value when no new one came.
    public async Task<T?> GetDataAsync()
    {
        await UpdateCacheIfNeed();
        return CachedData;
    }

    public async Task UpdateCacheIfNeed()
    {
        if (IsWillUpdate)
        {
            if (!KeepsReservation) IsReservedUpdate = false;
            Update();
        }
        if (!IsReady) await Frame.Until(() => IsReady);
    }

    public void Update()
    {
        if (IsReady) FetchAsync().Forget();
    }

    /// Takes a value that came another way. A running fetch wins over it.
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
        try
        {
            var data = await GetDataFunctionAsync() ?? GetDataFallbackFunction?.Invoke();
            // What was due and has not come is still due.
            if (data == null) IsReservedUpdate |= wasReserved;
            Store(data);
        }
        finally
        {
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
