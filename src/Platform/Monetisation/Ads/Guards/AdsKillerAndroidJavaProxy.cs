namespace KestromPlatform.Promotion;

/// <summary>Hears that the phone has closed an ad.</summary>
public sealed class AdsKillerAndroidJavaProxy(Action onCompleteCallback) : PhoneListener("com.kestromplatform.promotion.AdsKillerListener")
{
    // The name by which the phone calls it.
    void complete() => onCompleteCallback();
}
