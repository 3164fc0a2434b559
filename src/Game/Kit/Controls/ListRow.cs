namespace Fennoway.Game;

/// <summary>A player or a team in a list of ranks.</summary>
public sealed class ListRow : Component
{
    /// <summary>The player's own row, one that was looked for, and all others: the plate, the small text, the ground of the number.</summary>
    static readonly (Tone Plate, Color Small, Color Field)
        Own = (Tone.Own, Color.Of("#8A6414"), Color.Of("#FFFBE8")),
        Sought = (Tone.Sought, Color.Of("#1D5C3A"), Color.Of("#F1FFEA")),
        Other = (Tone.Cream, Kit.Soft, Color.Of("#E4EAFB"));

    /// <summary>For the lines between badge and number.</summary>
    public float NameRoom { get; set; }
    public Image Ground { get; set; } = null!;
    public Plaque Medal { get; set; } = null!;
    public Label Rank { get; set; } = null!;
    public Image Badge { get; set; } = null!;
    public Label Name { get; set; } = null!;
    public Label Second { get; set; } = null!;
    public Image Field { get; set; } = null!;
    public Label Unit { get; set; } = null!;
    public Label Value { get; set; } = null!;

    /// <summary>The second line is the player's team, or how many members a team has; it may be empty. The unit is "CLEARED" or "SCORE".</summary>
    public void Show(string rank, string name, string second, Picture? badge, string unit, string value, bool isOwn = false, bool isSought = false)
    {
        var look = isOwn ? Own : isSought ? Sought : Other;
        Ground.Picture = Picture.Art("plate", look.Plate.Values(Node.Size.X, Node.Size.Y, 30, 7));
        var place = rank is "1" or "2" or "3" ? rank[0] - '0' : 0;
        (Medal.Node.Active, Rank.Node.Active) = (place > 0, place == 0);
        if (place > 0)
        {
            var tone = Kit.MedalTone(place);
            Medal.Ground.Picture = Picture.Art("medal", tone.Values());
            (Medal.Text, Medal.Label.Style) = (rank, Medal.Label.Style with { Outline = Color.Of(tone.Line) });
        }
        (Rank.Text, Unit.Text, Value.Text) = (rank, unit, value);
        Name.ShowName(name, 34, NameRoom);
        Second.ShowName(second, 24, NameRoom);
        Badge.Picture = badge;
        Name.At(202, second == "" ? 2 : 18, Side.Left);
        Second.Style = Second.Style with { Color = look.Small };
        Field.Color = look.Field;
    }
}
