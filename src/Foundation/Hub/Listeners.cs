namespace KestromModule.Wendrow;

/// <summary>The listeners of one event interface, each once. Their order means nothing: who comes later may take the place of one who left.</summary>
sealed class Listeners<T> : HashSet<T>, IListeners where T : ISubjectEvent
{
    public Listeners() : base(ReferenceEqualityComparer.Instance as IEqualityComparer<T>) { }
    void IListeners.Add(ISubjectEvent listener) => Add((T)listener);
    void IListeners.Remove(ISubjectEvent listener) => Remove((T)listener);
}

/// <summary>The same for who knows the interface only at run time.</summary>
interface IListeners
{
    void Add(ISubjectEvent listener);
    void Remove(ISubjectEvent listener);
}
