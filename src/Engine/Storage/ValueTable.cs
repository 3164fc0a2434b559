using System.Collections.Concurrent;

namespace Fennoway.Engine;

/// <summary>Values by key, for all threads, and the file they are kept in.</summary>
abstract class ValueTable(string fileName, bool isSecret)
{
    const double SecondsUnsaved = 1;

    readonly ConcurrentDictionary<string, object> values = new();
    readonly Lock saving = new();
    SafeFile? file;
    int changes, saved, together;
    bool isSaveDue;
    double? unsavedSince;

    /// <summary>Without a folder everything stays in memory.</summary>
    public void Open(string? folder, Disk disk)
    {
        if (folder == null) return;
        Dictionary<string, object>? found = null;
        file = new SafeFile(Path.Combine(folder, fileName), bytes => (found = ValueText.Read(bytes)) != null, disk, isSecret);
        file.Read();
        foreach (var (key, value) in found ?? []) values[key] = value;
    }

    public T Get<T>(string key, T fallback) => values.TryGetValue(key, out var value) && value is T right ? right : fallback;
    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value) && value is not float) return; // -0 equals 0
        values[key] = value;
        Interlocked.Increment(ref changes);
    }

    public void Delete(string key)
    {
        if (values.TryRemove(key, out _)) Interlocked.Increment(ref changes);
    }

    public void DeleteAll()
    {
        values.Clear();
        Interlocked.Increment(ref changes);
    }

    public void Together(Action change)
    {
        lock (saving)
        {
            together++;
            try { change(); }
            finally { together--; }
            if (isSaveDue) Save();
        }
    }

    /// <summary>Returns when the values are on the disk. What fails is tried again with the next save.</summary>
    public void Save()
    {
        lock (saving)
        {
            isSaveDue = together > 0;
            if (isSaveDue) return;
            var now = Volatile.Read(ref changes);
            if (file == null || now == saved) return;
            try
            {
                file.Write(ValueText.Write(values.ToArray()));
                saved = now;
                Run.Get<Unsaved>().Remove(fileName);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Run.Get<Unsaved>().Add(fileName, e); }
        }
    }

    /// <summary>Called each frame. Writes beside the game, so that no frame waits for the disk.</summary>
    public void SaveFromTimeToTime(double seconds)
    {
        if (file == null || Volatile.Read(ref changes) == Volatile.Read(ref saved)) unsavedSince = null;
        else if (unsavedSince is not { } since) unsavedSince = seconds;
        else if (seconds - since >= SecondsUnsaved)
        {
            unsavedSince = seconds;
            Task.Run(Save).Forget();
        }
    }
}
