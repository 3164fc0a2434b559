namespace KestromModule.StoreUpdateBase;

/// Says which versions the maker wants players to have.
public interface IVersionSuggestionsGetter
{
    Task<List<VersionSuggestion>> Get(CancellationToken cancel);
}
