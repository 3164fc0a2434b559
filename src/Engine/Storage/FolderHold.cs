namespace Fennoway.Engine;

/// <summary>Keeps the player's files for one running game: a second one would write its own, older progress over this one's.
/// The system lets go of it however the game ends.</summary>
sealed class FolderHold : IDisposable
{
    /// <summary>How Linux and Windows say that somebody else has the file.</summary>
    const int TakenOnLinux = 11, TakenOnWindows = unchecked((int)0x80070020);

    readonly FileStream? file;

    public FolderHold(string folder)
    {
        try
        {
            file = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException e) when (e.HResult is TakenOnLinux or TakenOnWindows)
        {
            throw new IOException($"The game is open already. It keeps its files in {folder}", e);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Refusal = e;
        }
    }

    /// <summary>Why the folder cannot be held: it takes nothing, or belongs to another user. Null where it is.</summary>
    public Exception? Refusal { get; }

    public void Dispose() => file?.Dispose();
}
