/// <summary>The marker's earlier name; templates may still carry it.</summary>
public class PexoRecycler : KestromModule.PexoPool.Recycler;
