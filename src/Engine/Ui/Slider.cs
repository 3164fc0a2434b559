using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A value that is pulled along the width of the node.</summary>
public class Slider : Control, IDrag
{
    float value, low, high = 1;
    bool whole;

    public float Low { get => low; set { low = value; Value = this.value; } }
    public float High { get => high; set { high = value; Value = this.value; } }
    /// <summary>Stops at whole numbers only.</summary>
    public bool IsWhole { get => whole; set { whole = value; Value = this.value; } }
    /// <summary>Stretched from the left up to the value; a child of the node.</summary>
    public Node? Fill { get; set; }
    /// <summary>Stands at the value; a child of the node.</summary>
    public Node? Handle { get; set; }
    public event Action<float>? Changed;

    public float Value
    {
        get => value;
        set
        {
            var next = Math.Clamp(whole ? MathF.Round(value) : value, low, Math.Max(low, high));
            var changed = next != this.value;
            this.value = next;
            Show();
            if (changed) Changed?.Invoke(next);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Share => high > low ? (value - low) / (high - low) : 0;

    public override void WhenPointerDown(Pointer pointer)
    {
        base.WhenPointerDown(pointer);
        Follow(pointer);
    }

    public virtual void WhenDrag(Pointer pointer) => Follow(pointer);

    protected internal override void WhenEnabled()
    {
        base.WhenEnabled();
        Show();
    }

    void Follow(Pointer pointer)
    {
        if (!Answers || Node.Size.X <= 0) return;
        var at = Node.FromWorld(new Vector3(pointer.Position, Node.Position.Z)).X / Node.Size.X + Node.Pivot.X;
        Value = low + (high - low) * Math.Clamp(at, 0, 1);
    }

    void Show()
    {
        if (Fill is { } fill) fill.AnchorMax = fill.AnchorMax with { X = Share };
        if (Handle is not { } handle) return;
        handle.AnchorMin = handle.AnchorMin with { X = Share };
        handle.AnchorMax = handle.AnchorMax with { X = Share };
    }
}
