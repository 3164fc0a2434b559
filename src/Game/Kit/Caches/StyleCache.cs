namespace KestromModule.ResourceCacheSystem;

/// <summary>Looks of texts by name. It is there once it was given a table.</summary>
sealed class StyleCache(string table, string content, string notFound)
{
    public NamedCache<TextStyle>? Manager { get; set; }

    /// <summary>Takes the place of all that was there; without a table nothing changes.</summary>
    public void InitializeManually(IReadOnlyDictionary<string, TextStyle>?[] tables)
    {
        if (tables.All(given => given == null)) return;
        Manager = null;
        foreach (var given in tables.OfType<IReadOnlyDictionary<string, TextStyle>>()) Add(given);
    }

    public void Add(IReadOnlyDictionary<string, TextStyle> given) => (Manager ??= new NamedCache<TextStyle>(notFound)).Add(given);
    public void Remove(IReadOnlyDictionary<string, TextStyle> given) => Manager?.Remove(given.Keys);
    public TextStyle? Get(string name) => (Manager ?? NamedCache<TextStyle>.Missing<NamedCache<TextStyle>>(table, content))?.Get(name);
}
