using System.Text.Json.Serialization;

namespace KestromPlatform.Core;

/// What this build is made for: its store, and what the outside services know it by.
public sealed class ConfigurationTable
{
    public string appname = "", flurrykey = "", helpshift_apikey = "", admob_appid = "", auto_campaign_mgr = "", team = "", kochava_appid = "";
    /// The app's id in its store.
    public string storekey = "";
    /// Who publishes it.
    public string pubid = "";
    public string helpshift_domain = "", googleplaygames_key = "", facebook_secret = "", fabrickey = "";
    public string bundle = "";
    [JsonConverter(typeof(JsonStringEnumConverter<PlatformContext.StoreType>))]
    public PlatformContext.StoreType storeType;
    public string facebook_appid = "", facebook_clienttoken = "", helpshift_appid = "", appsflyer_appid = "", backtrace_address = "", vungle_appid = "";
}
