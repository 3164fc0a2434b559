namespace KestromPlatform.Lumeth.Template;

/// <summary>All over the world, or in the player's country.</summary>
public sealed class SubGroupButton : LeaderboardChoice
{
    public SubGroup SubGroupType { get; private set; }

    public static SubGroupButton Build(string text, SubGroup subGroupType)
    {
        var button = Build<SubGroupButton>(text, 186, 54, 28, Tone.Sky);
        button.SubGroupType = subGroupType;
        return button;
    }
}
