namespace Pexmora;

public static partial class Alarm
{
    /// A note that the device will show. Its names are those in the save file.
    public sealed class Entry
    {
        /// The name under which its index is stored.
        public string key = "";
        public int index;
        public string title = "";
        public string msg = "";
    }
}
