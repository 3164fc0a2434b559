namespace Utility;

public static class AnimatorExtension
{
    /// <summary>Until the clip that plays now would have played once. An animator has one layer here.</summary>
    public static async Task WaitForCurrentClip(this Animator animator, int layerIndex = 0, CancellationToken cancellationToken = default)
    {
        // What was just triggered takes effect first.
        await Frame.Next(cancellationToken);
        if (layerIndex != 0 || animator.ClipLength <= 0) return;
        await Frame.Delay((int)(animator.ClipLength * 1000), cancellationToken);
        // In one long frame the wait is over before the clip has moved.
        await Frame.End(cancellationToken);
    }
}
