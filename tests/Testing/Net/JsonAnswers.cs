using System.Text.Json;

namespace Fennoway.Testing;

public static class JsonAnswers
{
    public static string Text(this JsonElement answer, string member) => answer.GetProperty(member).GetString()!;
}
