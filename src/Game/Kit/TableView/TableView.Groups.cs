using System.Numerics;

namespace KestromModule.UI.Extensions;

// Which items stand together, and which of the groups are seen.
public partial class TableView
{
    /// <summary>Puts as many items side by side as there is room for; returns the size of it all.</summary>
    Vector2 GroupItems()
    {
        if (itemSizes.Length == 0) return Vector2.Zero;
        var room = Node.Size;
        Vector2 total = default, group = itemSizes[0];
        var (start, at) = (0, 0f);
        for (var i = 1; i < itemSizes.Length; i++)
        {
            var size = itemSizes[i];
            if (group[Across] + size[Across] + spacing[Across] <= room[Across])
            {
                group[Across] += size[Across] + spacing[Across];
                group[Along] = Math.Max(group[Along], size[Along]);
                continue;
            }
            AddGroup(start, i - 1, at, group);
            total[Across] = Math.Max(total[Across], group[Across]);
            total[Along] += group[Along] + spacing[Along];
            at += Way * (group[Along] + spacing[Along]);
            (start, group) = (i, size);
        }
        AddGroup(start, itemSizes.Length - 1, at, group);
        total[Across] = Math.Max(total[Across], group[Across]);
        total[Along] += group[Along];
        return total;
    }

    void AddGroup(int first, int last, float at, Vector2 size) => groups.Add(new CellGroup
    {
        rect = IsVertical ? new Rect(0, at, size.X, size.Y) : new Rect(at, 0, size.X, size.Y),
        startIdx = first,
        endIdx = last,
    });

    int GroupOf(int index)
    {
        for (var i = 0; i < groups.Count; i++)
            if (groups[i].startIdx <= index && index <= groups[i].endIdx) return i;
        return -1;
    }

    int NearestGroup(int index) => GroupOf(index) is var found and >= 0 ? found : groups.Count - 1;

    /// <summary>The unbroken run of groups in sight; all of them where none is.</summary>
    (int Front, int Back) VisibleGroups()
    {
        var start = -Content!.Anchored[Along] - Way * LeadingMargin;
        var end = start + Way * Node.Size[Along];
        var front = groups.FindIndex(group => IsContainGroup(group, start, end));
        if (front < 0) return (-1, groups.Count - 1);
        var back = front;
        while (back + 1 < groups.Count && IsContainGroup(groups[back + 1], start, end)) back++;
        return (front, back);
    }

    /// <summary>It is in sight, or less than a gap away from it.</summary>
    bool IsContainGroup(in CellGroup group, float start, float end)
    {
        var (from, length) = Span(group.rect);
        var gap = Way * spacing[Along];
        var (one, other) = (from - gap, from + gap + Way * length);
        return Math.Min(one, other) < Math.Max(start, end) && Math.Min(start, end) < Math.Max(one, other);
    }

    (float From, float Length) Span(Rect rect) => IsVertical ? (rect.Y, rect.Height) : (rect.X, rect.Width);

    void FillVisible()
    {
        var (front, back) = VisibleGroups();
        for (var i = Math.Max(front, 0); i <= back; i++) FillGroup(i);
    }
}
