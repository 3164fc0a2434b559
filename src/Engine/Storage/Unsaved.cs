namespace Fennoway.Engine;

/// <summary>Which of the player's files do not reach the disk. It is told once, until all of them do again.</summary>
sealed class Unsaved
{
    readonly HashSet<string> files = [];

    public bool HasAny { get { lock (files) return files.Count > 0; } }

    public void Add(string file, Exception reason)
    {
        bool isFirst;
        lock (files)
        {
            isFirst = files.Count == 0;
            files.Add(file);
        }
        if (isFirst) Log.Write(LogKind.Exception, $"Nothing that the player does is kept: {reason.Message}");
    }

    public void Remove(string file) { lock (files) files.Remove(file); }
}
