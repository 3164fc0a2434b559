namespace KestromModule.PexoPool;

public enum InstantiateReason { GetItem, WarmUp }
