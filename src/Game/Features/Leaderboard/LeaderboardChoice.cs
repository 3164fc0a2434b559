namespace KestromPlatform.Lumeth.Template;

/// <summary>One of the lists to choose from: a raised button while it is shown, else a part of the bar.</summary>
public abstract class LeaderboardChoice : Button
{
    Node activatedImage = null!, deactivatedImage = null!;

    protected static T Build<T>(string text, float width, float height, float size, Tone tone) where T : LeaderboardChoice, new()
    {
        var root = Kit.Box(width, height);
        // The whole of it takes the tap.
        root.Add<Image>(image => image.Color = Color.Clear);
        return root.Add<T>(choice => root.Holds(
            choice.deactivatedImage = Kit.Bold(text, size, Color.Of("#D5DDFF"), room: width - 20),
            choice.activatedImage = Kit.Button(text, tone, choice.Click, width + 4, height + 12, size)));
    }

    public void SetToggle(bool isOn) => (activatedImage.Active, deactivatedImage.Active) = (isOn, !isOn);
}
