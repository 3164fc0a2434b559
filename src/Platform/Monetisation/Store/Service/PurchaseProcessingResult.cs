namespace KestromPlatform.Store;

public enum PurchaseProcessingResult { Complete, Pending }
