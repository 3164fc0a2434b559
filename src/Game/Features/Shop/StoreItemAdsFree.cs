namespace Fennoway.Game;

public sealed class StoreItemAdsFree : StoreItem
{
    public static Node Build() => Build<StoreItemAdsFree>(Tone.Blue).Holds(
        Kit.NoAds(1.02f).At(-262, 4),
        Kit.Bright("Remove ads", 42, room: 270, align: TextAlign.Left).At(166, 4, Side.Left));
}
