namespace Popups;

/// The hearts that are left after a failure, and the one that it has cost.
sealed class HeartRow : Component
{
    const float Apart = 105;

    public static HeartRow Build() => Kit.Field(568, 156).Named("Hearts").Node.Add<HeartRow>();

    public void ShowUnlimited() => this.Holds(Kit.Heart(1.5f, "-unlimited"));

    public void Show(int left, int all, bool hasLostOne)
    {
        for (var i = 0; i < all; i++)
        {
            var x = (i - (all - 1) / 2f) * Apart;
            if (i < left) this.Holds(Kit.Heart(1.24f).At(x, 0));
            else if (i == left && hasLostOne) this.Holds(Kit.Heart(1.52f, "-lost").At(x, 0), Kit.Count("-1", 1.2f).At(x + 34, 36));
            else this.Holds(Empty().At(x, 0));
        }
    }

    static Image Empty()
    {
        var heart = Kit.Heart(1.1f, "-lost");
        heart.Color = Color.White.Fade(0.45f);
        return heart;
    }
}
