using System.Globalization;

namespace Fennoway.Engine;

/// <summary>The log as a file. At a size it is laid aside as the old one and a new one begins, so that it never fills the disk.</summary>
sealed class LogFile(string path, long mostBytes = 1_000_000) : IDisposable
{
    // Without a buffer nothing is left that a full disk refuses once more at the end.
    static readonly FileStreamOptions Appending = new() { Mode = FileMode.Append, Access = FileAccess.Write, BufferSize = 0 };

    readonly Lock gate = new();
    StreamWriter? writer;
    bool hasFailed;

    public void Write(DateTime time, LogKind kind, string text)
    {
        lock (gate)
        {
            if (hasFailed) return;
            try
            {
                if (writer?.BaseStream.Length >= mostBytes) LayAside();
                writer ??= new StreamWriter(path, Appending) { AutoFlush = true };
                writer.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time:yyyy-MM-dd HH:mm:ss.fff} {kind}: {text}"));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                hasFailed = true; // the log goes on without its file
                Console.Error.WriteLine($"The log's file cannot be written: {e.Message}");
            }
        }
    }

    void LayAside()
    {
        writer!.Dispose();
        writer = null;
        File.Move(path, path + ".old", overwrite: true);
    }

    public void Dispose()
    {
        lock (gate)
        {
            writer?.Dispose();
            writer = null;
            hasFailed = true;
        }
    }
}
