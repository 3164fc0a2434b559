using HeartSystem;

namespace Popups;

/// <summary>The hearts that the player has after a failure, and the one that it has cost. It follows those that come meanwhile.</summary>
sealed class HeartRow : Component
{
    const float Apart = 105;

    bool hasLostOne;
    (int Count, bool IsInfinite) shown;

    static (int Count, bool IsInfinite) Now => (HeartManager.Instance.GetCurrentHeartCount(), HeartManager.Instance.IsInfiniteHeart());

    public static HeartRow Build() => Kit.Field(568, 156).Named("Hearts").Node.Add<HeartRow>();

    public void Show(bool hasLostOne)
    {
        (this.hasLostOne, shown) = (hasLostOne, Now);
        foreach (var heart in Node.Children.ToArray()) heart.DestroyNow();
        if (shown.IsInfinite) this.Holds(Kit.Heart(1.5f, "-unlimited"));
        else for (var i = 0; i < HeartManager.MAX_HEART; i++) ShowOne(i, (i - (HeartManager.MAX_HEART - 1) / 2f) * Apart);
    }

    void ShowOne(int i, float x)
    {
        if (i < shown.Count) this.Holds(Kit.Heart(1.24f).At(x, 0));
        else if (i == shown.Count && hasLostOne) this.Holds(Kit.Heart(1.52f, "-lost").At(x, 0), Kit.Count("-1", 1.2f).At(x + 34, 36));
        else this.Holds(Empty().At(x, 0));
    }

    static Image Empty()
    {
        var heart = Kit.Heart(1.1f, "-lost");
        heart.Color = Color.White.Fade(0.45f);
        return heart;
    }

    protected override void EachFrame()
    {
        if (shown != Now) Show(hasLostOne: false);
    }
}
