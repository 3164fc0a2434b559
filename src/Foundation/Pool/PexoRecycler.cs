/// The marker's earlier name; templates may still carry it.
public class PexoRecycler : KestromModule.PexoPool.Recycler;
