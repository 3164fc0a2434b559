using System.Numerics;

namespace ToastMessageSystem;

/// Pops up, rises and fades.
public sealed class ToastMessageView : Component
{
    const int AbovePopups = 20000;

    /// The message on its ground.
    Node? txtField;

    /// Seconds of the rise.
    public float duration { get; set; } = 1.7f;
    /// How far below its place the text begins.
    public float distance { get; set; } = 20;

    public static Node Build()
    {
        var root = new Node().Fill();
        root.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AbovePopups, true));
        root.Add<ToastMessageView>();
        return root;
    }

    public void ShowText(string msg)
    {
        Tween.Kill(Node.Id);
        txtField?.DestroyNow();
        Node text = txtField = Kit.Toast(msg);
        Node.Holds(text);
        text.LocalScale = Vector3.Zero;
        text.At(0, -distance);
        new Sequence(Node)
            .Append(text.ScaleTo(1, 0.2f))
            .Append(text.MoveTo(Vector2.Zero, duration, Ease.Linear))
            .Append(text.Add<Group>().FadeTo(0, 0.5f, Ease.Linear))
            .Named(Node.Id).OnComplete(Node.Destroy);
    }
}
