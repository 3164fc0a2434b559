namespace Fennoway.Engine;

public static class Fonts
{
    /// <summary>So many were needed up to now.</summary>
    public static int Count => Run.Get<Faces>().Count;

    /// <summary>Reads those that the texts need beside the frames. Else the first letter of a script holds the game up for a moment.</summary>
    public static async Task ReadAsync(IEnumerable<string> texts)
    {
        var faces = Run.Get<Faces>();
        foreach (var text in texts) await faces.ReadAsync(text);
    }
}
