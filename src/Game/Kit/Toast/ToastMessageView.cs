using System.Numerics;

namespace ToastMessageSystem;

/// <summary>Pops up, rises and fades.</summary>
public sealed class ToastMessageView : Component
{
    const int AbovePopups = 20000;

    /// <summary>The message on its ground.</summary>
    Node? txtField;

    /// <summary>Seconds of the rise.</summary>
    public float duration { get; set; } = 1.7f;
    /// <summary>How far below its place the text begins.</summary>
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
