using System.Collections;
using System.Numerics;

/// <summary>Runs a pattern on without end, with a rest after each round. It can keep the size of its pictures while a parent is stretched.
/// Nothing uses it yet.</summary>
public sealed class UVStreamMain : Component
{
    public float XSpeed = 0.5f, YSpeed, XOffset, YOffset;
    public string TextureName = Pattern.Texture;
    /// <summary>Seconds.</summary>
    public float interval = 1;
    public bool mapTillingToScale;
    public Node? scaleParent;

    Pattern? rend;

    /// <summary>Found on first use, with a material of its own from then on.</summary>
    Material? Surface
    {
        get
        {
            if (rend == null && (rend = Node.Get<Pattern>()) != null) rend.Material = rend.Material.Copy();
            return rend?.Material;
        }
    }

    protected override void WhenEnabled()
    {
        StopRoutines();
        StartRoutine(Scroll());
        StartRoutine(Tile());
    }

    IEnumerator Scroll()
    {
        while (Node.Active)
        {
            if (XSpeed >= 0 ? XOffset < 1 : XOffset > -1)
            {
                Surface?.SetOffset(TextureName, new Vector2(XOffset, YOffset));
                XOffset += XSpeed * Frame.Delta;
                YOffset += YSpeed * Frame.Delta;
                yield return null;
            }
            else
            {
                Wrap();
                yield return Frame.Delay((int)(interval * 1000));
            }
        }
    }

    /// <summary>Exactly one round counts as one, too: it would stand still for ever.</summary>
    void Wrap()
    {
        if (XOffset >= 1) XOffset--;
        if (XOffset <= -1) XOffset++;
        if (YOffset > 1) YOffset--;
        if (YOffset < 0) YOffset++;
    }

    IEnumerator Tile()
    {
        while (mapTillingToScale && Node.Active)
        {
            if (scaleParent is { } parent) Surface?.SetTiling(TextureName, new Vector2(parent.LocalScale.X, parent.LocalScale.Y));
            yield return null;
        }
    }
}
