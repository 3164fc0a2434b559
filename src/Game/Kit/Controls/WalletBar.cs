namespace Fennoway.Game;

/// <summary>Hearts or coins that the player has. The whole bar takes the tap; the plus is there while buying makes sense.</summary>
public sealed class WalletBar : Component
{
    /// <summary>The thing itself, where new ones fly to.</summary>
    public Image Thing { get; set; } = null!;
    /// <summary>On the heart: how many.</summary>
    public Label? Count { get; set; }
    /// <summary>Coins, or the time until the next heart.</summary>
    public Label Value { get; set; } = null!;
    public PushButton Plus { get; set; } = null!;
    public event Action? Clicked;

    public string Text { get => Value.Text; set => Value.Text = value; }

    public bool HasPlus
    {
        get => Plus.Node.Active;
        set
        {
            Plus.Node.Active = value;
            Value.Node.At(value ? 4 : 24, 1);
            Value.Node.Extent = Value.Node.Extent with { X = value ? 100 : 130 };
        }
    }

    /// <summary>Without a count they are unlimited.</summary>
    public void ShowHearts(int? count, string text, bool hasPlus)
    {
        Thing.Picture = Picture.Art(count == null ? "heart-unlimited" : "heart");
        Count!.Text = $"{count}";
        (Text, HasPlus) = (text, hasPlus);
    }

    internal void Click() => Clicked?.Invoke();
}
