using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// What every answer begins with.
record Answer([property: JsonPropertyOrder(-2)] string Result = "success", [property: JsonPropertyOrder(-1)] string Reason = "");

/// Ends a call, which then changes nothing, with the reason that the game knows.
sealed class Refusal(string reason) : Exception(reason)
{
    public static void Unless(bool isFine, string reason)
    {
        if (!isFine) throw new Refusal(reason);
    }
}

record Nothing;
