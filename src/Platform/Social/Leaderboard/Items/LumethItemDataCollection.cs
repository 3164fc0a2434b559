using System.Collections;

namespace KestromPlatform.Lumeth;

/// <summary>A ranked list, and where the player stands in it. Whoever still reads the former list when a new one comes keeps it as it was.</summary>
public abstract class LumethItemDataCollection<T> : IEnumerable<T> where T : LumethItemData, new()
{
    T[]? datas;

    protected LumethItemDataCollection(IReadOnlyList<IResponseItemData?>? responseItemDatas) => Update(responseItemDatas);

    public IReadOnlyList<T>? Datas => datas;
    public T? MyItemData { get; private set; }
    public bool HasRank => MyItemData != null;
    public bool HasData => datas != null;

    public abstract bool IsMine(T data);

    /// <summary>The order of the entries is that of the ranks.</summary>
    public void Update(IReadOnlyList<IResponseItemData?>? responseItemDatas)
    {
        Reset();
        datas = responseItemDatas?.Select((entry, i) => CreateItemDataAndCheckMine(entry, i + 1)).ToArray();
    }

    public void Reset() => (datas, MyItemData) = (datas == null ? null : [], null);

    public T CreateItemDataAndCheckMine(IResponseItemData? responseItemData, int rank)
    {
        var item = new T();
        item.SetData(responseItemData, rank);
        if (IsMine(item)) MyItemData = item;
        return item;
    }

    public virtual IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)(datas ?? [])).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
