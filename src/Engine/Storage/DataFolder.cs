namespace Fennoway.Engine;

/// <summary>Where the player's files live.</summary>
public static class DataFolder
{
    internal sealed class State
    {
        string? temporary;
        public string? Given;

        /// <summary>A run without a folder gets one on first use, which goes with the run.</summary>
        public string Path => Given ?? Temporary;
        public string Temporary => temporary ??= Directory.CreateTempSubdirectory("fennoway-").FullName;

        public void Drop()
        {
            if (temporary != null) Directory.Delete(temporary, recursive: true);
            temporary = null;
        }
    }

    public static string Path => Run.Get<State>().Path;
    /// <summary>Goes with the run.</summary>
    public static string Temporary => Run.Get<State>().Temporary;

    /// <summary>Where a program of that name keeps them: in $XDG_DATA_HOME, or what the platform has in its place.</summary>
    public static string Of(string program)
    {
        // Without the option the platform answers an empty text while the folder does not exist.
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return System.IO.Path.Combine(home, program);
    }
}
