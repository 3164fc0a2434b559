using System.Numerics;

namespace ToastMessageSystem;

/// Pops up, rises and fades.
public sealed class ToastMessageView : Component
{
    const int AbovePopups = 20000;

    Label txtField = null!;

    /// Seconds of the rise.
    public float duration { get; set; } = 1.7f;
    /// How far below its place the text begins.
    public float distance { get; set; } = 20;

    public static Node Build()
    {
        var root = new Node().Fill();
        root.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AbovePopups, true));
        root.Add<ToastMessageView>(view => view.txtField = Kit.Toast(root));
        return root;
    }

    public void ShowText(string msg)
    {
        Tween.Kill(Node.Id);
        var text = txtField.Node;
        txtField.Text = msg;
        txtField.Color = Color.White;
        text.LocalScale = Vector3.Zero;
        text.Anchored = new Vector2(0, -distance);
        new Sequence(Node)
            .Append(text.ScaleTo(1, 0.2f))
            .Append(text.MoveTo(Vector2.Zero, duration, Ease.Linear))
            .Append(txtField.FadeTo(0, 0.5f, Ease.Linear))
            .Named(Node.Id).OnComplete(Node.Destroy);
    }
}
