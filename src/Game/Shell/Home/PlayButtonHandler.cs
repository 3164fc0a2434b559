namespace Fennoway.Game;

/// <summary>Lets the play button give when a reward lands on it.</summary>
public sealed class PlayButtonHandler : Component
{
    public Node ButtonRoot { get; set; } = null!;
    public Particles buttonFlare { get; set; } = null!;

    public void OnArrived()
    {
        buttonFlare.Play();
        Tween.Complete(this);
        SimpleSound.Play(SoundName.item_get);
        Haptics.Pulse(0.3f, 0.5f);
        new Sequence(ButtonRoot)
            .Append(ButtonRoot.ScaleTo(0.95f, 0.1f, Ease.Linear))
            .Append(ButtonRoot.ScaleTo(1.02f, 0.1f))
            .Append(ButtonRoot.ScaleTo(1, 0.1f, Ease.Linear))
            .Named(this);
    }
}
