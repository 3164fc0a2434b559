namespace Pexmora.Native;

/// <summary>A question that rises from the lower edge, as those of a phone do.</summary>
abstract class DeviceSheet : DevicePanel
{
    const float Width = 720, Corner = 54, RisesBy = 40;

    /// <summary>The lines are counted from the middle of its upper edge.</summary>
    protected void Rise(float height, params ReadOnlySpan<Node> lines)
    {
        // Its lower corners lie below the screen.
        var ground = Kit.Plate(Width, height + 2 * Corner, Tone.Cream, Corner, 12, Shade.Panel).At(0, -Corner);
        var sheet = Kit.Box(Width, height, ground, new Node("Lines").At(0, 0, Side.Top).Holds(lines));
        sheet.Pivot = Side.Bottom;
        var group = sheet.Add<Group>(all => all.Alpha = 0);
        this.Holds(Kit.Box(0, 0, sheet.At(0, -RisesBy)).At(0, 0, Side.Bottom).Add<FitsScreen>(fits => fits.Width = Width));
        _ = group.FadeTo(1, 0.15f).Unscaled();
        _ = sheet.MoveYTo(0, 0.25f, Ease.OutCubic).Unscaled();
        HearLaterAsync(group).Forget();
    }

    /// <summary>Whoever presses twice must not answer what they have not seen yet.</summary>
    static async Task HearLaterAsync(Group sheet)
    {
        sheet.Catches = false;
        await Frame.DelayUnscaled(300);
        sheet.Catches = true;
    }

    /// <summary>Who asks: a picture on the left, a name and a smaller line.</summary>
    protected static Node Head(Node picture, string name, string line) => Kit.Box(568, 116,
        picture.At(58, 0, Side.Left),
        Kit.Bold(name, 42, room: 420, align: TextAlign.Left).At(144, 22, Side.Left),
        Kit.Text(line, 28, Kit.Soft, room: 420, align: TextAlign.Left).At(144, -26, Side.Left));
}
