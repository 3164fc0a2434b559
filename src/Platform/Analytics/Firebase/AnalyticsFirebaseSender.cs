using System.Globalization;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Base;

namespace KestromPlatform.AnalyticsFirebase;

/// <summary>Brings events to the cloud kit, as soon as it may be used.</summary>
public sealed class AnalyticsFirebaseSender : IAnalyticsSender, IApplicationEventListener
{
    /// <summary>The kit refuses longer texts.</summary>
    const int LongestText = 100;

    public AnalyticsFirebaseSender() => ApplicationEventHelper.AddListener(this);

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.FIREBASE;
    /// <summary>After all who have something to report of the game's end.</summary>
    public int callbackOrder => 32;

    public string GetUserProperty(string key)
    {
        Debugger.Log("AnalyticsFirebaseSender.GetUserProperty::Firebase Analytics does not support GetUserProperty");
        return "";
    }

    public void SetUserProperty(string key, string value) => FirebaseInitializer.SetUserPropertyWithInitSafety(key, value);
    public EventParameters MakeParamsFromValues(object?[] paramValues) => EventParameters.CreateDictFromValues(paramValues);

    public void SendLog(string eventName, EventParameters eventParameters)
    {
        var told = new OutsideEvent(eventName, CreateFirebaseLogData(eventName, eventParameters));
        FirebaseInitializer.InvokeWithInitSafety(() =>
        {
            Debugger.Log("AnalyticsFirebaseSender.SendLog::eventName: " + eventName);
            CloudKit.Tell(told);
        });
    }

    public void OnFocusChanged(bool focused) { }
    public void OnPauseChanged(bool paused) { }

    public void OnQuitting()
    {
        if (!FirebaseInitializer.CheckAndFixedFirebase) return;
        CloudMessages.TokenReceived -= FirebaseInitializer.OnFIRTokenReceived;
        CloudKit.Close();
    }

    static OrderedDictionary<string, object> CreateFirebaseLogData(string eventName, EventParameters eventParameters) =>
        new(eventParameters.GetDict().Select(entry => KeyValuePair.Create(entry.Key, ConvertEntryToParameter(entry.Key, entry.Value, eventName))));

    /// <summary>Real numbers stay what they are, whole ones go as texts.</summary>
    static object ConvertEntryToParameter(string key, object? value, string eventName)
    {
        if (value is double number) return number;
        if (value is not string text) return Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        Debugger.Assert(text.Length <= LongestText,
            $"String parameter values can be up to {LongestText} characters long.: ({eventName}, {key}, {AnalyticsUtils.TruncateText(text, 10, "")})");
        return AnalyticsUtils.TruncateText(text, LongestText, "___");
    }
}
