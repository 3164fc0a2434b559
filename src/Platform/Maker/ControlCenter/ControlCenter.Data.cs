using System.Globalization;

namespace Pexmora;

public static partial class ControlCenter
{
    /// <summary>What the service answers.</summary>
    public sealed class Data
    {
        public string? protocolVer;
        public int userLv;
        public List<Msg>? message;
    }

    /// <summary>A note to the player, often with a gift.</summary>
    public sealed class Msg
    {
        /// <summary>Under it the game remembers that the player has had the message.</summary>
        public string? idx;
        /// <summary>Both are escaped as in an address.</summary>
        public string? title, desc;
        /// <summary>Where the item is listed: "inventory", which an empty text means too, or "shop".</summary>
        public string? source;
        public string? item, amount, needAck, url;

        internal bool IsEmpty => string.IsNullOrEmpty(item) && string.IsNullOrEmpty(desc);
        internal bool HasGift => !string.IsNullOrEmpty(item);
        internal bool IsFromShop => source == "shop";
        /// <summary>Older services have another word for coins.</summary>
        internal string ItemId => item == "gamemoney" ? "coin" : item ?? "";

        /// <summary>None where the service writes no number.</summary>
        internal int? Count =>
            string.IsNullOrEmpty(amount) ? 0 : int.TryParse(amount, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) ? count : null;

        public override string ToString() => $"{idx}_{title} : {desc} ({source}:{item} {amount}EA)";
    }
}
