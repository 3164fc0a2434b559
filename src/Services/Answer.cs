using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>What every answer begins with.</summary>
record Answer([property: JsonPropertyOrder(-2)] string Result = "success", [property: JsonPropertyOrder(-1)] string Reason = "");

/// <summary>Ends a call, which then changes nothing, with the reason that the game knows.</summary>
sealed class Refusal(string reason) : Exception(reason)
{
    public static void Unless(bool isFine, string reason)
    {
        if (!isFine) throw new Refusal(reason);
    }
}

record Nothing;
