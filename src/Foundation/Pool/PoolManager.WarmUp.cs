using KestromPlatform.Diagnostics;

namespace KestromModule.PexoPool;

// Copies made ahead of time, at once or spread over frames, and templates loaded without holding up the frame.
public sealed partial class PoolManager
{
    readonly HashSet<string> resourceAsyncLoadTasks = [];

    public async Task<Node?> GetItemAsync(string itemName, Node? parent = null)
    {
        if (await CheckTemplateAsync(itemName)) return HandOut(itemName, parent);
        Debugger.Assert(false, "Can't find item - " + itemName);
        return null;
    }

    public async Task<T?> GetItemAsync<T>(string itemName, Node? parent = null) where T : class =>
        (await GetItemAsync(itemName, parent))?.Get<T>();

    public async Task<bool> CheckTemplateAsync(string itemName)
    {
        if (Contains(itemName)) return true;
        var folder = PoolSetting.templatePath;
        var path = folder.Length > 0 ? $"{folder}/{itemName}" : itemName;
        if (IsRequestedAsyncLoad(path)) return await WaitPrevAsyncRequest(path, itemName);
        resourceAsyncLoadTasks.Add(path);
        try
        {
            return await RequestAsyncLoad(path);
        }
        finally
        {
            resourceAsyncLoadTasks.Remove(path);
        }
    }

    public bool IsRequestedAsyncLoad(string path) => resourceAsyncLoadTasks.Contains(path);

    async Task<bool> WaitPrevAsyncRequest(string path, string itemName)
    {
        await Frame.Until(() => !IsRequestedAsyncLoad(path));
        return CheckTemplate(itemName);
    }

    async Task<bool> RequestAsyncLoad(string path)
    {
        await Frame.Next();
        var template = Load(path);
        Debugger.Assert(template != null, path + " is not located");
        return CheckTemplate(template);
    }

    /// <summary>Leaves a pool alone that has that many copies, those in use included; any other gets that many free ones.</summary>
    public void WarmUpItem(string itemName, int count)
    {
        if (!CheckTemplate(itemName))
        {
            Debugger.Assert(false, "Can't find item - " + itemName);
            return;
        }
        var pool = GetPool(itemName);
        if (pool.pooledObjects.Count >= count) return;
        for (var left = count - GetPreparedItemCount(itemName); left > 0; left--) WarmUpPoolInfo(pool, itemName);
    }

    public void WarmUpPoolInfo(PoolInfo pool, string itemName) => pool.WarmUp(itemName);

    public async Task WarmUpItemAsyncIndividually(string itemName)
    {
        if (await CheckTemplateAsync(itemName)) WarmUpPoolInfo(GetPool(itemName), itemName);
        else Debugger.Assert(false, "Can't find item - " + itemName);
    }

    /// <summary>Brings the pool to that many free copies.</summary>
    public async Task WarmUpItemAsync(string itemName, int count, int frameRate = -1, int delayFrame = 1)
    {
        if (!await CheckTemplateAsync(itemName))
        {
            Debugger.Assert(false, "Can't find item - " + itemName);
            return;
        }
        var budget = new FrameBudget(frameRate, delayFrame);
        for (var left = count - GetPreparedItemCount(itemName); left > 0; left--)
        {
            await WarmUpItemAsyncIndividually(itemName);
            await budget.Rest();
        }
    }

    /// <summary>Makes every copy of the list, whatever the pools hold already; reports how many are made, and of how many.</summary>
    public async Task WarmUpByRecordAsync(List<WarmUpInfo> infos, Action<int, int>? progress = null, int frameRate = -1, int delayFrame = 1)
    {
        var total = infos.Sum(info => info.count);
        var made = 0;
        var budget = new FrameBudget(frameRate, delayFrame);
        progress?.Invoke(0, total);
        foreach (var info in infos)
            for (var i = 0; i < info.count; i++)
            {
                await WarmUpItemAsyncIndividually(info.itemName);
                progress?.Invoke(++made, total);
                await budget.Rest();
            }
    }
}
