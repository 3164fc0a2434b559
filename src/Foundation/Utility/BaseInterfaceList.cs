namespace KestromPlatform.Core;

/// <summary>Listeners in their order.</summary>
public class BaseInterfaceList<T>
{
    readonly List<T> list = [];

    public void Add(T newItem) => list.Add(newItem);
    public void Remove(T item) => list.Remove(item);

    public void Traverse(Action<T> updateZone)
    {
        foreach (var item in list) updateZone(item);
    }

    public void Traverse<T1>(Action<T, T1> updateZone, T1 p1)
    {
        foreach (var item in list) updateZone(item, p1);
    }

    public void Traverse<T1, T2>(Action<T, T1, T2> updateZone, T1 p1, T2 p2)
    {
        foreach (var item in list) updateZone(item, p1, p2);
    }
}
