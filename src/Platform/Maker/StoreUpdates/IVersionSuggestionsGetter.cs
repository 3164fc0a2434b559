namespace KestromModule.StoreUpdateBase;

/// <summary>Says which versions the maker wants players to have.</summary>
public interface IVersionSuggestionsGetter
{
    Task<List<VersionSuggestion>> Get(CancellationToken cancel);
}
