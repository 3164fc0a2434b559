using System.Globalization;

namespace Fennoway;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    public const string Help = """
        fennoway [options]
          --data DIR               keep the player's files in this folder
          --window WxH             open the window at this size, for instance 540x960
          --device KIND            what the game takes itself to run on: android (as usual), ios or linux
          --services URL|none      play on services that run elsewhere, or offline; else they run with the game
          --cheats on|off          the tester's tools: hold the right mouse button for their panel,
                                   F1 lists their keys; stays as it was set last
          --editor                 edit levels instead of playing them
          --screenshot FILE        write a picture of the window as PNG, then end
          --after SECONDS          wait so long before the picture (1)
          --help                   show this
          RunGroup=NAME Levels=1-20 PlayCount=3
                                   with cheats on: let the machine play, write the results into the folder NAME, then end
        """;

    /// <summary>More than that no graphics card draws.</summary>
    const int LongestSide = 16384;

    public string? Data { get; private set; }
    public (int Width, int Height)? Window { get; private set; }
    public DeviceKind Device { get; private set; } = DeviceKind.Android;
    /// <summary>Empty for none; null for those at home.</summary>
    public string? Services { get; private set; }
    public bool? Cheats { get; private set; }
    public bool IsEditor { get; private set; }
    public string? Screenshot { get; private set; }
    public double After { get; private set; } = 1;
    public bool WantsHelp { get; private set; }

    /// <summary>Throws a FormatException that says what is wrong.</summary>
    public static Options Read(IEnumerable<string> words)
    {
        var options = new Options();
        using var word = words.GetEnumerator();
        while (word.MoveNext()) options.Take(word.Current, () => word.MoveNext() ? word.Current : null);
        return options;
    }

    void Take(string name, Func<string?> next)
    {
        string Value() => next() is { Length: > 0 } value ? value : throw new FormatException($"{name} needs a value");
        switch (name)
        {
            case "--data": Data = Path.GetFullPath(Value()); break;
            case "--window": Window = Size(Value()); break;
            case "--device": Device = DeviceOf(Value()); break;
            case "--services": Services = AddressOf(Value()); break;
            case "--cheats": Cheats = IsOn(Value()); break;
            case "--editor": IsEditor = true; break;
            case "--screenshot": Screenshot = Value(); break;
            case "--after": After = Seconds(Value()); break;
            case "--help" or "-h": WantsHelp = true; break;
            // Read by the developer's tools.
            case var argument when argument.Contains('=') && !argument.StartsWith('-'): break;
            default: throw new FormatException($"There is no option {name}");
        }
    }

    static (int, int) Size(string text)
    {
        if (text.Split('x') is not [var w, var h] || !int.TryParse(w, out var width) || !int.TryParse(h, out var height) || width <= 0 || height <= 0)
            throw new FormatException($"{text} is no size; write it like 540x960");
        return Math.Max(width, height) <= LongestSide ? (width, height) : throw new FormatException($"{text} is larger than any screen");
    }

    static DeviceKind DeviceOf(string text) => text switch
    {
        "android" => DeviceKind.Android,
        "ios" => DeviceKind.Ios,
        "linux" => DeviceKind.Desktop,
        _ => throw new FormatException($"{text} is no device; take linux, android or ios"),
    };

    static string AddressOf(string text)
    {
        if (text == "none") return "";
        // "localhost:7700" alone would be read as an address of the kind "localhost".
        var full = text.Contains(':') && !text.Contains("://") ? $"http://{text}" : text;
        return Uri.TryCreate(full, UriKind.Absolute, out var url) && url.Scheme is "http" or "https"
            ? full.TrimEnd('/')
            : throw new FormatException($"{text} is no address; write it like http://127.0.0.1:7700");
    }

    static bool IsOn(string text) => text switch
    {
        "on" => true,
        "off" => false,
        _ => throw new FormatException($"--cheats is on or off, not {text}"),
    };

    static double Seconds(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
            ? seconds
            : throw new FormatException($"{text} is no number of seconds");
}
