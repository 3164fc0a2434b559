using System.Globalization;

namespace Pexmora;

public static partial class ControlCenter
{
    /// What the service answers.
    public sealed class Data
    {
        public string? protocolVer;
        public int userLv;
        public List<Msg>? message;
    }

    /// A note to the player, often with a gift.
    public sealed class Msg
    {
        /// Under it the game remembers that the player has had the message.
        public string? idx;
        /// Both are escaped as in an address.
        public string? title, desc;
        /// Where the item is listed: "inventory", which an empty text means too, or "shop".
        public string? source;
        public string? item, amount, needAck, url;

        internal bool IsEmpty => string.IsNullOrEmpty(item) && string.IsNullOrEmpty(desc);
        internal bool HasGift => !string.IsNullOrEmpty(item);
        internal bool IsFromShop => source == "shop";
        /// Older services have another word for coins.
        internal string ItemId => item == "gamemoney" ? "coin" : item ?? "";

        /// None where the service writes no number.
        internal int? Count =>
            string.IsNullOrEmpty(amount) ? 0 : int.TryParse(amount, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) ? count : null;

        public override string ToString() => $"{idx}_{title} : {desc} ({source}:{item} {amount}EA)";
    }
}
