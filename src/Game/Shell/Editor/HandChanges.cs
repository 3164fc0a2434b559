namespace Tessaro.LevelEditor;

/// <summary>What the wheel and the keys do to a piece under the mouse.</summary>
static class HandChanges
{
    /// <summary>Whether something about it is another now.</summary>
    public static bool Reach(Entity entity, Func<Entity, bool> tellOfKeys)
    {
        var notches = Math.Sign(Controls.Wheel.Y);
        var isScrolled = notches != 0 && entity.OnMouseScrollDelta(notches);
        var isTurned = Controls.AnyWentDown && tellOfKeys(entity);
        return isScrolled || isTurned;
    }
}
