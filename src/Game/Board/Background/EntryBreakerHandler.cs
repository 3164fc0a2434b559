using System.Numerics;

namespace Tessaro;

/// The gate beside the board through which trucks leave.
public sealed class EntryBreakerHandler : Component
{
    static readonly int Open = Animator.Id("Open"), Close = Animator.Id("Close");

    Animator animator = null!;
    Image shut = null!, open = null!;

    public static Node Build()
    {
        var gate = Kit.Box(0, 0).Add<EntryBreakerHandler>();
        gate.shut = Kit.Art("gate-closed", 1, Shade.High, ("lamp", "#FF5A4F")).Turned(-90).At(0, 15);
        gate.open = Kit.Art("gate-open", 1, Shade.High, ("lamp", "#5BE07A")).Turned(-90).At(0, 15);
        gate.animator = gate.Node.Add<Animator>().Has("Close", () => gate.Show(false)).Has("Open", () => gate.Show(true));
        return gate.Node.Holds(gate.shut, gate.open);
    }

    Sequence Show(bool isOpen) => new Sequence(Node).Call(() => (shut.Node.Active, open.Node.Active) = (!isOpen, isOpen));

    public void PlayOpen()
    {
        SimpleSound.Play(SoundName.truck_out1);
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        animator.Trigger(Open);
    }

    public void PlayClose()
    {
        SimpleSound.Play(SoundName.truck_out2);
        VibrationHelper.PlayPreset(HapticPreset.SoftImpact);
        animator.Trigger(Close);
    }
}
