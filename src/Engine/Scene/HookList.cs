namespace Fennoway.Engine;

/// <summary>The components that one hook calls, in the order in which they were enabled.</summary>
sealed class HookList(Hooks hook, Action<Component> call)
{
    readonly List<Component> members = [];

    /// <summary>One that was switched off and on again before it was struck off keeps its place.</summary>
    public void Join(Component c)
    {
        if ((c.Overrides & hook) == 0 || (c.Listed & hook) != 0) return;
        c.Listed |= hook;
        members.Add(c);
    }

    public void Call()
    {
        var gone = false;
        for (int i = 0, count = members.Count; i < count; i++)
        {
            var c = members[i];
            if (!c.IsRunning) gone = true;
            else if (c.IsStarted)
                try { call(c); }
                catch (Exception e) { Log.Exception(e); }
        }
        if (gone) members.RemoveAll(StrikeOff);
    }

    bool StrikeOff(Component c)
    {
        if (c.IsRunning) return false;
        c.Listed &= ~hook;
        return true;
    }
}
