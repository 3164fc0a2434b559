namespace Fennoway.Game;

/// <summary>Lies on a button that has to wait, over what keeps all touches off meanwhile: nobody presses it in vain. The button stays down to
/// show it.</summary>
public sealed class EarlyPress : Control
{
    const int AboveLocks = 31000;

    PushButton Button => Node.Parent!.Get<PushButton>()!;

    /// <summary>Until whoever goes on with it takes it back.</summary>
    public bool IsHeard { get => Button.IsHeldDown; set => Button.IsHeldDown = value; }

    public static EarlyPress Build()
    {
        var root = new Node(nameof(EarlyPress)) { Active = false }.Fill();
        root.Add<Canvas>(canvas => canvas.Order = AboveLocks);
        root.Add<Image>(image => image.Color = Color.Clear);
        return root.Add<EarlyPress>();
    }

    public async Task HearDuring(Task wait)
    {
        Node.Active = true;
        try { await wait; }
        finally { if (IsAlive) Node.Active = false; }
    }

    public override void WhenPointerDown(Pointer pointer)
    {
        base.WhenPointerDown(pointer);
        IsHeard = true;
    }
}
