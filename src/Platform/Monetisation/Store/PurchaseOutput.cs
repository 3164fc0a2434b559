namespace KestromPlatform.Store;

public sealed class PurchaseOutput : CoreOutput
{
    public string transactionId = "";
    /// <summary>Empty when it went well.</summary>
    public string detailReason = "";
}
