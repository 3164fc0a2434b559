using System.Numerics;

namespace Fennoway.Game;

/// <summary>An event's icon gains what was won in a level: a badge flies in beside it, the icon swells, its gauge fills.</summary>
public class EventGainHandler : Component
{
    const float BadgeDistance = 120;

    protected IEventGainHandler gainHandler = null!;

    /// <summary>On which side of the icon the badge does not stand in the way.</summary>
    public bool isLeft { get; set; }
    public Image icon { get; set; } = null!;
    public GaugeWithText gauge { get; set; } = null!;
    public Particles? gainEffect { get; set; }
    public Node? gain { get; set; }
    public Image? gainIcon { get; set; }
    public Label gainCountText { get; set; } = null!;

    public void AddHandler(IEventGainHandler handler) => gainHandler = handler;

    public virtual async Task GainWithAnimation()
    {
        InitIcon();
        InitGague();
        if (gain != null) await GainAnimation();
        await IconAnimation();
        await gauge.UpdateGauge(gainHandler.GetCurrentProgress(), gainHandler.GetMaxProgress(), instant: false, duration: 0.5f, minimum: 0);
        gainHandler.OnComplete();
    }

    protected virtual void InitIcon() { }
    protected virtual void RedrawIcon() { }

    protected virtual void InitGague() =>
        gauge.UpdateGauge(Math.Max(gainHandler.GetCurrentProgress() - 1, 0), gainHandler.GetMaxProgress(), instant: true, duration: 0, minimum: 0);

    protected virtual void InitGainIcon()
    {
        gain!.LocalScale = Vector3.Zero;
        gain.Anchored = new Vector2(isLeft ? BadgeDistance : -BadgeDistance, 0);
        gainCountText.Text = $"+{gainHandler.GetCurrentProgressInGame()}";
    }

    /// <summary>It pops up, ducks and jumps onto the icon.</summary>
    protected virtual async Task GainAnimation()
    {
        InitGainIcon();
        var badge = gain!;
        badge.Active = true;
        await new Sequence(badge)
            .Insert(0, badge.ScaleTo(1.1f, 0.15f))
            .Insert(0.15f, badge.ScaleTo(0.9f, 0.1f, Ease.Linear))
            .Insert(0.25f, badge.ScaleTo(1.05f, 0.1f, Ease.Linear))
            .Insert(0.35f, badge.ScaleTo(1, 0.1f, Ease.Linear))
            .Insert(0.5f, badge.ScaleTo(new Vector3(1.2f, 0.8f, 1), 0.1f, Ease.Linear))
            .Insert(0.5f, badge.MoveLocalYTo(-0.3f, 0.1f, Ease.Linear))
            .Insert(0.6f, badge.ScaleTo(new Vector3(0.8f, 1.2f, 1), 0.1f, Ease.Linear))
            .Insert(0.6f, badge.JumpTo(Vector3.Zero, 100, 0.4f))
            .Insert(0.7f, badge.ScaleTo(1, 0.2f, Ease.Linear))
            .Named(this);
        badge.Active = false;
    }

    /// <summary>Returns as soon as it moves.</summary>
    protected virtual Task IconAnimation()
    {
        SimpleSound.Play(SoundName.coin_get);
        Haptics.Pulse(0.3f, 0.5f);
        RedrawIcon();
        var size = icon.Node.LocalScale;
        new Sequence(icon.Node)
            .Append(icon.Node.ScaleTo(size * 1.25f, 0.15f))
            .Append(icon.Node.ScaleTo(size, 0.12f, Ease.Linear))
            .Append(icon.Node.ScaleTo(size * 1.05f, 0.12f, Ease.Linear))
            .Append(icon.Node.ScaleTo(size, 0.1f, Ease.Linear))
            .Named(this);
        gainEffect?.Play();
        return Task.CompletedTask;
    }
}
