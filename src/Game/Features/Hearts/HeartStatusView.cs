using HeartSystem;
using Popups;
using Utility;
using Timer = Utility.Timer;

namespace Fennoway.Game;

/// <summary>The player's hearts in a bar at the top, with the time until the next one. Tapped, it leads to more.</summary>
public sealed class HeartStatusView : Component
{
    WalletBar bar = null!;
    Particles particle = null!;
    double refreshedAt;

    /// <summary>Where flying hearts land.</summary>
    public Node HeartRoot => bar.Thing.Node;

    /// <summary>So many are the player's already, and on their way to it.</summary>
    public int Flying { get; set { field = value; Refresh(); } }

    /// <summary>Minutes of unlimited hearts that are the player's already, and are not seen before they land.</summary>
    public int Awaited { get; set; }

    public static HeartStatusView Build()
    {
        var bar = Kit.Hearts();
        var view = bar.Node.Add<HeartStatusView>();
        (view.bar, view.particle) = (bar, bar.Sparkles());
        bar.Clicked += view.OnClick;
        return view;
    }

    protected override void WhenEnabled()
    {
        Awaited = 0;
        Refresh();
    }

    protected override void EachFrame()
    {
        if (Frame.Time - refreshedAt >= 1) Refresh();
    }

    public void Refresh()
    {
        refreshedAt = Frame.Time;
        IHeartStatusMediator hearts = HeartManager.Instance;
        var (count, unlimited) = (hearts.GetCurrentHeartCount(), Unlimited(hearts));
        var isInfinite = unlimited != null;
        if (Flying > 0 && !isInfinite)
        {
            bar.Count!.Text = $"{count - Flying}";
            return;
        }
        var isFull = count >= hearts.GetMaxHeartCount();
        var timer = isInfinite ? unlimited : isFull ? null : hearts.GetHeartTimer();
        var canBuy = !isInfinite && !isFull;
        bar.ShowHearts(isInfinite ? null : count, timer == null ? LocalizationHelper.GetString("Full") : TimeText(timer), canBuy);
        bar.Node.Get<Button>()!.IsInteractable = canBuy;
    }

    /// <summary>As the player has seen them.</summary>
    Timer? Unlimited(IHeartStatusMediator hearts) =>
        hearts.IsInfiniteHeart() && hearts.GetInfiniteHeartTimer() is { } timer
        && new Timer(timer.DestTime.AddMinutes(-Awaited), timer.UseServerTime) is { IsDone: false } shown ? shown : null;

    public void OnArrived()
    {
        Awaited = 0;
        Refresh();
        this.Bump(SoundName.item_get, particle);
    }

    /// <summary>One of several: the bar swells with each.</summary>
    public void OnLanded()
    {
        Flying--;
        this.Bump(SoundName.item_get, particle, 1.1f);
    }

    public void OnClick()
    {
        ButtonFeedback.Play();
        HeartStorePopup.AskAsync().Forget();
    }

    /// <summary>After a long absence the hearts come one by one, and their timer may lie in the past meanwhile.</summary>
    internal static string TimeText(Timer timer) =>
        timer.IsDone ? "00:00" : timer.DisplayByFormat(LocalizationHelper.GetString(TimerManager.GetHeartTimeFormat(timer.Span)));
}
