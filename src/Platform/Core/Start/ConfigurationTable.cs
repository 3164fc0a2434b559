using System.Text.Json.Serialization;

namespace KestromPlatform.Core;

/// <summary>What this build is made for: its store, and what the outside services know it by.</summary>
public sealed class ConfigurationTable
{
    public string appname = "", flurrykey = "", helpshift_apikey = "", admob_appid = "", auto_campaign_mgr = "", team = "", kochava_appid = "";
    /// <summary>The app's id in its store.</summary>
    public string storekey = "";
    /// <summary>Who publishes it.</summary>
    public string pubid = "";
    public string helpshift_domain = "", googleplaygames_key = "", facebook_secret = "", fabrickey = "";
    public string bundle = "";
    [JsonConverter(typeof(JsonStringEnumConverter<PlatformContext.StoreType>))]
    public PlatformContext.StoreType storeType;
    public string facebook_appid = "", facebook_clienttoken = "", helpshift_appid = "", appsflyer_appid = "", backtrace_address = "", vungle_appid = "";
}
