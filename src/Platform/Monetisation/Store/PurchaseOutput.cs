namespace KestromPlatform.Store;

public sealed class PurchaseOutput : CoreOutput
{
    public string transactionId = "";
    /// Empty when it went well.
    public string detailReason = "";
}
