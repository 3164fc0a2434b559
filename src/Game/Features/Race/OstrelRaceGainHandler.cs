using System.Numerics;

namespace Fennoway.Game;

/// <summary>The race's button gains a point: it jumps onto the kart, the kart swells, and a better place is seen for a moment in large.</summary>
public sealed class OstrelRaceGainHandler : EventGainHandler
{
    Label rank = null!;
    Node raceIcon = null!;

    public static OstrelRaceGainHandler Build(Node raceIcon, Label rank)
    {
        var count = Kit.Count("", 1.7f);
        var sparks = new Node("Sparks").Add<Particles>(p => Kit.Sparks(p, 12));
        sparks.PlaysAtOnce = false;
        return Kit.Box(0, 0, sparks, count).Add<OstrelRaceGainHandler>(own =>
        {
            (own.rank, own.raceIcon, own.isLeft) = (rank, raceIcon, true);
            (own.gain, own.gainIcon, own.gainCountText, own.gainEffect) = (count, count.Ground, count.Label, sparks);
            own.gain.Active = false;
        });
    }

    public override async Task GainWithAnimation()
    {
        await GainAnimation();
        // Whoever has gone on playing meanwhile sees it when they come back.
        if (!IsRunning) return;
        IconAnimation().Forget();
        ShowRank();
        gainHandler.OnComplete();
    }

    /// <summary>A better place is twice as large for a moment.</summary>
    void ShowRank()
    {
        var race = OstrelRaceManager.Instance;
        rank.Text = $"{race.CurrentRank}";
        if (race.CurrentRank >= race.PrevRank) return;
        rank.Node.LocalScale = new Vector3(2);
        rank.Node.ScaleTo(1, 0.2f);
    }

    protected override Task IconAnimation()
    {
        SimpleSound.Play(SoundName.coin_get);
        Haptics.Pulse(0.3f, 0.5f);
        var size = raceIcon.LocalScale;
        new Sequence(raceIcon)
            .Append(raceIcon.ScaleTo(size * 1.25f, 0.15f))
            .Append(raceIcon.ScaleTo(size, 0.12f, Ease.Linear))
            .Append(raceIcon.ScaleTo(size * 1.05f, 0.12f, Ease.Linear))
            .Append(raceIcon.ScaleTo(size, 0.1f, Ease.Linear))
            .Named(Node.Id);
        gainEffect?.Play();
        return Task.CompletedTask;
    }
}
