namespace Fennoway.Game;

/// <summary>Warns of a hard level.</summary>
public sealed class LevelMapHardSkull : LevelMapThing
{
    protected override float Scale => 0.8f;

    public static LevelMapHardSkull Build() => Build<LevelMapHardSkull>(Kit.Art("skull", 1.4f, Shade.Tall)).Get<LevelMapHardSkull>()!;

    protected override async Task TakeAsync()
    {
        Haptics.Pulse(0.3f, 0.5f);
        await ShrinkAsync();
        Node.Active = false;
    }
}
