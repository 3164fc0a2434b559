namespace KestromPlatform.Lumeth.Template;

/// <summary>Players, teams or friends.</summary>
public sealed class GroupButton : LeaderboardChoice
{
    public Group GroupType { get; private set; }
    /// <summary>None where there is nothing more to choose.</summary>
    public IReadOnlyList<SubGroup> SupportSubGroupTypes { get; private set; } = [];
    public SubGroup DefaultSubGroupType => SubGroup.Global;

    public static GroupButton Build(string text, Group groupType, params SubGroup[] subGroupTypes)
    {
        var button = Build<GroupButton>(text, 224, 70, 34, Tone.Yellow);
        (button.GroupType, button.SupportSubGroupTypes) = (groupType, subGroupTypes);
        return button;
    }
}
