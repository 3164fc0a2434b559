using System.Numerics;

namespace KestromPlatform.Lumeth.Template;

/// <summary>The ranked lists over any page.</summary>
public sealed class LeaderboardPopup : BasePopupHandler
{
    const float Width = 720, Height = 1350, Scale = 0.86f;

    LeaderboardRoot root = null!;

    public static Node Build() => Kit.Popup<LeaderboardPopup>("Leaderboard", 1340, popup =>
    {
        var page = Kit.Box(Width, Height, popup.root = LeaderboardRoot.Build(head: 0, foot: 0)).At(0, -130 - Height * Scale / 2);
        page.LocalScale = new Vector3(Scale);
        page.Add<Mask>();
        return [page];
    });

    protected override void WhenCreated() => root.Init();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        root.Refresh();
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        root.Abandon();
    }
}
