namespace KestromPlatform.Store;

public enum PriceType { Cash = 0, Action = 1 }
