using System.Globalization;
using KestromModule.SimpleJsonBase;

namespace KestromPlatform.AnalyticsBase;

/// <summary>What an event tells: values with names, in their order, and values that get their names from the collector.</summary>
public sealed class EventParameters
{
    /// <summary>As it is stored.</summary>
    public sealed class Data
    {
        public OrderedDictionary<string, object?> dict = [];
        public object?[]? array = [];
    }

    internal readonly Data data;

    public EventParameters() : this(new Data()) { }
    internal EventParameters(Data data) => this.data = data;

    internal OrderedDictionary<string, object?> dict { get => data.dict; set => data.dict = value; }
    internal object?[]? array { get => data.array; set => data.array = value; }

    /// <summary>v1, v2 …</summary>
    public static EventParameters CreateDictFromValues(object?[] values)
    {
        var named = new EventParameters();
        for (var i = 0; i < values.Length; i++) named.Add($"v{i + 1}", Convert.ToString(values[i], CultureInfo.InvariantCulture) ?? "");
        return named;
    }

    public static EventParameters CreateFromStringDict(IEnumerable<KeyValuePair<string, string?>> paramDict)
    {
        var named = new EventParameters();
        foreach (var (key, value) in paramDict)
        {
            Debugger.Assert(key != null, "EventParameters.CreateFromStringDict entry.Key is null");
            named.Add(key!, value ?? "");
        }
        return named;
    }

    /// <summary>A name may be given once.</summary>
    public EventParameters Add(string key, string? value) => AddAny(key, value);
    public EventParameters Add(string key, double value) => AddAny(key, value);

    public EventParameters SetValues(object?[] values)
    {
        array = values;
        return this;
    }

    public void AddUserProperties(IReadOnlyDictionary<string, string> userPropertyDict)
    {
        foreach (var (key, value) in userPropertyDict)
            Debugger.Assert(dict.TryAdd(key, value), $"UserProperty Key {key}가 이미 존재합니다.");
    }

    /// <summary>Collectors take plain names only, and no empty values.</summary>
    public void CheckAndConvert()
    {
        foreach (var (key, value) in dict.ToArray())
        {
            var name = AnalyticsUtils.Convert2AlphanumericOrUnderscore(key);
            if (name != key)
            {
                dict.Remove(key);
                dict.Add(name, value);
            }
            dict[name] ??= "";
        }
    }

    /// <summary>The sender's own copy, in which everything has a name.</summary>
    public EventParameters Build(IAnalyticsSender sender)
    {
        if (array == null) return this;
        var built = Clone();
        foreach (var (key, value) in sender.MakeParamsFromValues(array).dict) built.dict.Add(key, value);
        built.array = [];
        return built;
    }

    public string ToJson()
    {
        try
        {
            return SimpleJsonConverter.Serialize(dict);
        }
        catch (Exception e)
        {
            Debugger.Verbose($"EventParameters ToJson Failed {e}");
            return "";
        }
    }

    public EventParameters Clone() => new(new Data { dict = new OrderedDictionary<string, object?>(dict), array = array?.ToArray() });

    public Dictionary<string, string> ToStringDictionary()
    {
        var texts = new Dictionary<string, string>();
        foreach (var (key, value) in dict)
        {
            Debugger.Assert(value != null, "EventParameters.ToStringDictionary param.Value is null");
            texts[key] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        }
        return texts;
    }

    public Dictionary<string, object?> GetDict() => new(dict);

    EventParameters AddAny(string key, object? value)
    {
        dict.Add(key, value);
        return this;
    }
}
