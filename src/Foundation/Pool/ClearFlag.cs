namespace KestromModule.PexoPool;

public enum ClearFlag { None, DontClear }
