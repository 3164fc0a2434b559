using System.Numerics;

namespace Tessaro;

/// <summary>The gate beside the board through which trucks leave: two arms between two posts.
/// It is turned by 90 degrees towards the right side of the board, by -90 towards the left.</summary>
public sealed class EntryBreakerHandler : Component
{
    static readonly int Open = Animator.Id("Open"), Close = Animator.Id("Close");

    const float HalfWidth = 48;
    const string Go = "#5BE07A", Wait = "#FF5A4F", Flash = "#FFE3DC";
    /// <summary>Seconds between two flashes, and of one.</summary>
    const float FlashEvery = 2, FlashFor = 0.2f;

    Animator animator = null!;
    Node look = null!, upperArm = null!, lowerArm = null!;
    Image[] posts = [];
    string lamp = Wait;

    public static Node Build()
    {
        var gate = Kit.Box(0, 0).Add<EntryBreakerHandler>();
        gate.upperArm = Arm().At(0, HalfWidth);
        gate.lowerArm = Arm().At(0, -HalfWidth);
        gate.lowerArm.LocalScale = new Vector3(1, -1, 1);
        gate.posts = [Post().At(0, HalfWidth), Post().At(0, -HalfWidth)];
        gate.look = Kit.Box(0, 0, gate.upperArm, gate.lowerArm, gate.posts[0], gate.posts[1]).At(0, 19);
        gate.animator = gate.Node.Add<Animator>().Has("Idle").Has("Open", () => gate.Swing(isOpen: true)).Has("Close", () => gate.Swing(isOpen: false));
        return gate.Node.Holds(gate.look);
    }

    /// <summary>Hangs from its post.</summary>
    static Node Arm()
    {
        var arm = Kit.Art("gate-arm", 1, Shade.High).Node;
        arm.Pivot = new Vector2(0.5f, 0.92f);
        return arm;
    }

    static Image Post() => Kit.Art("gate-post", 1, Shade.High, ("lamp", Wait));

    void Light(string color)
    {
        if (lamp == color) return;
        lamp = color;
        foreach (var post in posts) post.Picture = Picture.Art("gate-post", ("lamp", color));
    }

    protected override void EachFrame()
    {
        if (lamp != Go) Light(Frame.Time % FlashEvery < FlashFor ? Flash : Wait);
    }

    /// <summary>Light comes from the upper left on both sides.</summary>
    protected override void WhenStarted() => look.Turn = Quaternion.Identity;

    /// <summary>The arms swing away from the board, and fall back a little hard.</summary>
    Sequence Swing(bool isOpen)
    {
        var angle = !isOpen ? 0 : Node.LocalAngles.Z < 180 ? 90 : -90;
        var (seconds, ease) = isOpen ? (0.35f, Ease.OutBack) : (0.3f, Ease.InQuad);
        Light(isOpen ? Go : Wait);
        return new Sequence(Node)
            .Insert(0, upperArm.TurnTo(new Vector3(0, 0, angle), seconds, ease))
            .Insert(0, lowerArm.TurnTo(new Vector3(0, 0, -angle), seconds, ease));
    }

    public void PlayOpen()
    {
        SimpleSound.Play(SoundName.truck_out1);
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        animator.Play(Open);
    }

    public void PlayClose()
    {
        SimpleSound.Play(SoundName.truck_out2);
        VibrationHelper.PlayPreset(HapticPreset.SoftImpact);
        animator.Play(Close);
    }
}
