using System.Numerics;

namespace Fennoway.Engine;

/// <summary>The layout step of a frame, and a way to have it at once.</summary>
public static class Layout
{
    /// <summary>Rows in columns in rows settle in a few rounds.</summary>
    const int MostRounds = 8;

    internal sealed class State { public readonly List<LayoutRule> Rules = []; }

    /// <summary>Brings everything into place now instead of at the end of the frame.</summary>
    public static void Now()
    {
        var rules = Run.Get<State>().Rules;
        var changed = true;
        for (var round = 0; changed && round < MostRounds; round++)
        {
            changed = false;
            for (var i = 0; i < rules.Count; i++) changed |= rules[i].Apply();
        }
    }

    /// <summary>The same, but also what was moved away by hand or by a tween goes back to its place below that node.</summary>
    public static void Renew(Node node)
    {
        foreach (var rule in node.AllBelow<ArrangingRule>()) rule.Renew();
        Now();
    }

    /// <summary>The size that a node would like: what its layout item says, else what its layout, text or picture needs, else the size it
    /// has.</summary>
    public static Vector2 Wanted(Node node)
    {
        var wanted = new Vector2(-1);
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            var size = components[i] switch
            {
                LayoutItem { Wanted: { } own } => own,
                ArrangingRule rule => rule.Wanted(),
                Label label => label.Measure(),
                Image { Slices: { } slices } => new Vector2(slices.Left + slices.Right, slices.Top + slices.Bottom),
                Image { Picture: { } picture } => picture.Size,
                _ => new Vector2(-1),
            };
            if (components[i] is LayoutItem && size.X >= 0) return size;
            wanted = Vector2.Max(wanted, size);
        }
        return wanted.X < 0 ? node.Size : wanted;
    }
}
