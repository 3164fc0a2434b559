namespace Tessaro;

/// <summary>Builds the two rows of slots.</summary>
static class MemoryRow
{
    /// <summary>How far the rows lie behind the pieces in them.</summary>
    public const float Depth = 6;
    /// <summary>Of a slot.</summary>
    public const float SlotWidth = 66, SlotHeight = 75;
    /// <summary>Without the extra slot.</summary>
    public const float Width = 486;
    const float Height = 109;

    /// <summary>As wide as its slots; it grows to the right when the extra one opens. The red frame is for when room gets scarce.</summary>
    public static Node Build(out MemoryView extra, out Image warning)
    {
        var row = Frame(Tone.Blue);
        warning = Frame(Tone.Red);
        warning.Node.Fill();
        warning.Node.Add<LayoutItem>(item => item.IsIgnored = true);
        (warning.Color, warning.Shadow) = (Color.Clear, null);
        row.Holds(warning);
        for (var i = 0; i < Controller.AllowedMemoryCount + 1; i++) row.Holds(MemoryView.Build(SlotWidth, SlotHeight, 0.8f, Picture.Art("slot")));
        extra = row.Node.Children[^1].Get<MemoryView>()!;
        row.Node.Add<HorizontalLayout>(layout => layout.Padding = (12, 13, 12, 21));
        row.Node.Add<Fitter>(fitter => fitter.FitsHeight = false);
        row.Node.Pivot = Side.Left;
        return row.Node;
    }

    static Image Frame(Tone tone)
    {
        var frame = Kit.Plate(Width, Height, tone, 26, 8, Shade.Lift);
        (frame.Slices, frame.Catches) = ((40, 0, 40, 0), false);
        return frame;
    }

    /// <summary>For what was returned from the row. All of it is hidden until something stands there.</summary>
    public static Node BuildTemp(out Image plate, out Image[] slots)
    {
        plate = Kit.Plate(Width, 72, Tone.Shelf, 22, 5, Shade.Near);
        (plate.Slices, plate.Catches, plate.Node.Pivot) = ((40, 0, 40, 0), false, Side.Left);
        plate.At(0, 0, Side.Left).Node.Add<LayoutItem>(item => item.IsIgnored = true);
        var row = Kit.Box(Width, 72, plate);
        for (var i = 0; i < Controller.AllowedMemoryCount; i++) row.Holds(MemoryView.Build(SlotWidth, 60, 0.72f, Picture.Art("slot")));
        row.Add<HorizontalLayout>(layout => layout.Padding = (12, 4, 12, 8));
        slots = [.. row.AllBelow<MemoryView>().Select(slot => slot.Slot.Get<Image>()!)];
        foreach (var part in slots.Append(plate)) part.Color = Color.Clear;
        return row;
    }

    /// <summary>Of a plate with so many slots.</summary>
    public static float WidthOf(int slots) => Width - (Controller.AllowedMemoryCount - slots) * SlotWidth;
}
