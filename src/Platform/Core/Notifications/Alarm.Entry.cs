namespace Pexmora;

public static partial class Alarm
{
    /// <summary>A note that the device will show. Its names are those in the save file.</summary>
    public sealed class Entry
    {
        /// <summary>The name under which its index is stored.</summary>
        public string key = "";
        public int index;
        public string title = "";
        public string msg = "";
    }
}
