using KestromPlatform.Diagnostics;

namespace KestromModule.PexoPool;

// Handing out, taking back, and counting.
public sealed partial class PoolManager
{
    public Node? GetItem(string itemName, Node? parent = null)
    {
        if (CheckTemplate(itemName)) return HandOut(itemName, parent);
        Debugger.Assert(false, "Can't find item - " + itemName);
        return null;
    }

    /// <summary>The copy's component; a copy without one stays handed out.</summary>
    public T? GetItem<T>(string itemName, Node? parent = null) where T : class => GetItem(itemName, parent)?.Get<T>();

    Node HandOut(string itemName, Node? parent)
    {
        var item = GetPool(itemName).GetObject(itemName);
        if (parent != null) item.SetParent(parent);
        var marker = item.Get<Recycler>()!;
        marker.Reset();
        marker.State = RECYCLE_STATE.OCCUPIED;
        foreach (var listener in Listeners) listener.OnGetItem(itemName);
        return item;
    }

    /// <summary>Takes a copy back; it is free from the next frame on.</summary>
    public void Abandon(Recycler item)
    {
        item.State = RECYCLE_STATE.ABANDONED;
        prepareQueue.Enqueue(item);
        item.Release();
        TellAbandoned(item);
    }

    /// <summary>Takes a copy back that is free at once.</summary>
    public void AbandonImmediate(Recycler item)
    {
        item.State = RECYCLE_STATE.ABANDONED;
        item.Release();
        Settle(item);
        TellAbandoned(item);
    }

    void TellAbandoned(Recycler item)
    {
        if (item.itemName.Length == 0) item.itemName = NameOf(item.Node);
        foreach (var listener in Listeners) listener.OnAbandon(item.itemName);
    }

    void Settle(Recycler item)
    {
        item.Node.SetParent(Node);
        item.State = RECYCLE_STATE.PREPARED;
    }

    /// <summary>What was given back in this frame is free from the next one on.</summary>
    protected override void LateInFrame()
    {
        while (prepareQueue.TryDequeue(out var item))
        {
            if (!item.IsAlive) Debugger.Warning("There is a null in prepareQueue ! Please check the life cycle of Pool !");
            // One that was settled and handed out again meanwhile belongs to its new user.
            else if (item.State == RECYCLE_STATE.ABANDONED) Settle(item);
        }
    }

    public int GetPreparedItemCount(string itemName) => GetTargets(itemName).Count(copy => copy.IsPrepared);

    /// <summary>The copies of one pool, or of all.</summary>
    public IEnumerable<Recycler> GetTargets(string? itemName = null)
    {
        if (itemName == null) return poolInfos.Values.SelectMany(Living);
        return poolInfos.TryGetValue(KeyOf(itemName), out var pool) ? Living(pool) : [];
    }

    static IEnumerable<Recycler> Living(PoolInfo pool) => pool.pooledObjects.Where(copy => copy.IsAlive);

    public List<Node> GetUsingItems(string? itemName = null) =>
        [.. GetTargets(itemName).Where(copy => !copy.IsPrepared).Select(copy => copy.Node)];

    public List<Node> GetUsingItems<T>(string? itemName = null) where T : class =>
        GetUsingItems(itemName).FindAll(item => item.Get<T>() != null);
}
