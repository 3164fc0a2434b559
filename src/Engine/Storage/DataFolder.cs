namespace Fennoway.Engine;

/// Where the player's files live.
public static class DataFolder
{
    internal sealed class State
    {
        string? temporary;
        public string? Given;

        /// A run without a folder gets one on first use, which goes with the run.
        public string Path => Given ?? Temporary;
        public string Temporary => temporary ??= Directory.CreateTempSubdirectory("fennoway-").FullName;

        public void Drop()
        {
            if (temporary != null) Directory.Delete(temporary, recursive: true);
            temporary = null;
        }
    }

    public static string Path => Run.Get<State>().Path;
    /// Goes with the run.
    public static string Temporary => Run.Get<State>().Temporary;

    /// $XDG_DATA_HOME/fennoway, or what the platform has in its place.
    public static string Usual
    {
        get
        {
            // Without the option the platform answers an empty text while the folder does not exist.
            var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            return System.IO.Path.Combine(home, "fennoway");
        }
    }
}
