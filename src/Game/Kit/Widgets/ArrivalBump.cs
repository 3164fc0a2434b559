namespace Fennoway.Game;

static class ArrivalBump
{
    /// <summary>A counter gives a little when something lands on it, and can be felt.</summary>
    public static void Bump(this Component counter, SoundName sound, Particles particle, float scale = 0.93f)
    {
        SimpleSound.Play(sound);
        Haptics.Pulse(0.3f, 0.5f);
        particle.Play();
        Tween.Complete(counter);
        new Sequence(counter.Node)
            .Append(counter.Node.ScaleTo(scale, 0.1f))
            .Append(counter.Node.ScaleTo(1, 0.1f, Ease.InSine))
            .Named(counter);
    }

    /// <summary>Sparks around the thing that is counted.</summary>
    internal static Particles Sparkles(this WalletBar bar)
    {
        var particle = new Node("Sparkles", bar.Thing.Node).Add<Particles>(p => Kit.Sparks(p));
        particle.PlaysAtOnce = false;
        return particle;
    }
}
