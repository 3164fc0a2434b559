using System.Globalization;
using System.Text.RegularExpressions;

namespace KestromModule.Utility;

/// <summary>The first three dotted numbers of a version text; what stands around them is kept and does not count.</summary>
public readonly partial struct SemanticVersion : IComparable<SemanticVersion>, IEquatable<SemanticVersion>
{
    public readonly int major, minor, patch;

    public SemanticVersion(string versionString)
    {
        if (versionString == null) throw new ArgumentNullException(null, "Version string cannot be null!!");
        var match = Numbers().Match(versionString);
        if (!match.Success) throw new InvalidCastException("Version string is not semVer format! " + versionString);
        VersionString = versionString;
        (major, minor, patch) = (Read(match.Groups[1]), Read(match.Groups[2]), Read(match.Groups[3]));
    }

    public string VersionString { get; }

    [GeneratedRegex(@"([0-9]+)\.([0-9]+)\.([0-9]+)")]
    private static partial Regex Numbers();

    static int Read(Capture digits) => int.Parse(digits.Value, NumberStyles.None, CultureInfo.InvariantCulture);

    public int CompareTo(SemanticVersion other) => (major, minor, patch).CompareTo((other.major, other.minor, other.patch));
    public bool Equals(SemanticVersion other) => CompareTo(other) == 0;
    public override bool Equals(object? obj) => obj is SemanticVersion other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(major, minor, patch);
    public override string ToString() => VersionString;

    public static bool operator >(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) > 0;
    public static bool operator <(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) < 0;
    public static bool operator >=(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) >= 0;
    public static bool operator <=(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) <= 0;
    public static bool operator ==(SemanticVersion a, SemanticVersion b) => a.Equals(b);
    public static bool operator !=(SemanticVersion a, SemanticVersion b) => !a.Equals(b);
}
