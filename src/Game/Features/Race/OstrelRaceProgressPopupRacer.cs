using Tessaro;

namespace Popups;

/// <summary>The kart of a lane.</summary>
public sealed class OstrelRaceProgressPopupRacer : Component
{
    const string Look = "kart-up";

    KartHandler kart = null!;
    Particles flare = null!;
    int lane;

    public static OstrelRaceProgressPopupRacer Build(int lane) => Kit.Box(0, 0).Add<OstrelRaceProgressPopupRacer>(racer =>
    {
        (racer.lane, racer.kart) = (lane, RaceKart.Build(Look).Scaled(0.8f));
        racer.flare = new Node("Flare").Add<Particles>(p => Kit.Sparks(p, 18));
        racer.flare.PlaysAtOnce = false;
        racer.Holds(racer.kart, racer.flare);
    });

    public void Paint(ColorIndex color) => kart.Paint(Look, color);

    public void Setup()
    {
        kart.SetActiveKart();
        kart.HopInTurn(lane).Forget();
    }

    /// <summary>It has won nothing.</summary>
    public void GiveUp() => kart.SetInactiveKart();

    /// <summary>It is beyond the finish line.</summary>
    public void Arrive() => flare.Play();

    public void Dash() => kart.SetSmokeTrail(true);
    public void Idle() => kart.SetSmokeTrail(false);
}
