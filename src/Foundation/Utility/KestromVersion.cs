using System.Globalization;

namespace KestromModule.Utility;

/// <summary>An app's version: its text, the store's code for it, or both.</summary>
public readonly struct KestromVersion : IComparable<KestromVersion>, IEquatable<KestromVersion>
{
    readonly SemanticVersion? semanticVersion;
    readonly int? versionCode;

    public KestromVersion(string? versionString, int? versionCode = null)
    {
        if (versionString == null && versionCode == null) throw new ArgumentNullException(null, "Both cannot be null!");
        semanticVersion = versionString == null ? null : new SemanticVersion(versionString);
        this.versionCode = versionCode;
    }

    public KestromVersion(int versionCode) : this(null, versionCode) { }

    public bool HasSemanticVersion => semanticVersion != null;
    public bool HasVersionCode => versionCode != null;

    /// <summary>Codes decide where both have one; a text and a code cannot be compared.</summary>
    public int CompareTo(KestromVersion other)
    {
        if (Equals(other)) return 0;
        var byCode = Nullable.Compare(versionCode, other.versionCode);
        var haveCodes = HasVersionCode && other.HasVersionCode;
        if (HasSemanticVersion && other.HasSemanticVersion)
            return haveCodes && byCode != 0 ? byCode : semanticVersion!.Value.CompareTo(other.semanticVersion!.Value);
        if (haveCodes) return byCode;
        if (HasSemanticVersion && other.HasVersionCode || HasVersionCode && other.HasSemanticVersion)
            throw new InvalidOperationException("The SemVer and the Code are not comparable!");
        return 0;
    }

    public bool Equals(KestromVersion other) => semanticVersion == other.semanticVersion && versionCode == other.versionCode;
    public override bool Equals(object? obj) => obj is KestromVersion other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(semanticVersion, versionCode);

    public override string ToString() => (semanticVersion, versionCode) switch
    {
        (null, null) => "",
        (null, { } code) => code.ToString(CultureInfo.InvariantCulture),
        ({ } version, null) => version.ToString(),
        ({ } version, { } code) => $"Version: {version}, BundleVersionCode: {code}",
    };

    public static bool operator >(KestromVersion a, KestromVersion b) => a.CompareTo(b) > 0;
    public static bool operator <(KestromVersion a, KestromVersion b) => a.CompareTo(b) < 0;
    public static bool operator >=(KestromVersion a, KestromVersion b) => a.CompareTo(b) >= 0;
    public static bool operator <=(KestromVersion a, KestromVersion b) => a.CompareTo(b) <= 0;
    public static bool operator ==(KestromVersion a, KestromVersion b) => a.CompareTo(b) == 0;
    public static bool operator !=(KestromVersion a, KestromVersion b) => a.CompareTo(b) != 0;
}
