using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A control that opens a list to choose from.</summary>
public class DropDown : Control
{
    /// <summary>Above everything of the game.</summary>
    const int ListOrder = 31200;
    int value;
    Node? list;

    public List<string> Options { get; } = [];
    /// <summary>Shows the chosen option.</summary>
    public Label? Caption { get; set; }
    /// <summary>Builds one line of the list; it gets its click from here.</summary>
    public Func<string, Node>? Row { get; set; }
    public float RowHeight { get; set; } = 72;
    public bool IsOpen => list.OrNull() != null;
    public event Action<int>? Changed;
    /// <summary>The player has taken one of the list, perhaps the same again.</summary>
    public event Action<int>? Chosen;

    /// <summary>The chosen option's index.</summary>
    public int Value
    {
        get => value;
        set
        {
            var next = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
            var changed = next != this.value;
            this.value = next;
            ShowCaption();
            if (changed) Changed?.Invoke(next);
        }
    }

    public void ShowCaption()
    {
        if (Caption is { } caption) caption.Text = value < Options.Count ? Options[value] : "";
    }

    public override void WhenPointerClick(Pointer pointer)
    {
        if (Answers) Open();
    }

    public void Open()
    {
        if (IsOpen) return;
        list = new Node("List", Node) { Size = Screen.Size * 4 };
        list.Add<Canvas>(c => c.Order = ListOrder);
        // A tap beside the rows closes it.
        list.Add<Image>(i => i.Color = Color.Clear);
        list.Add<Button>().Clicked += Close;
        for (var i = 0; i < Options.Count; i++) AddRow(list, i);
    }

    public void Close()
    {
        list.OrNull()?.Destroy();
        list = null;
    }

    protected internal override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowCaption();
    }

    protected internal override void WhenDisabled()
    {
        base.WhenDisabled();
        Close();
    }

    void AddRow(Node list, int index)
    {
        var row = Row?.Invoke(Options[index]) ?? PlainRow(Options[index]);
        row.SetParent(list, keepPlace: false);
        row.Size = new Vector2(Node.Size.X, RowHeight);
        row.Anchored = new Vector2(0, FirstRow() - index * RowHeight);
        row.GetOrAdd<Button>().Clicked += () =>
        {
            Close();
            Value = index;
            Chosen?.Invoke(index);
        };
    }

    /// <summary>Below the control, or above it where the picture ends.</summary>
    float FirstRow()
    {
        var length = Options.Count * RowHeight;
        var below = -(Node.Size.Y + RowHeight) / 2;
        var isRoom = Node.Position.Y - Node.Size.Y / 2 - length > -Screen.Size.Y / 2;
        return isRoom ? below : -below + length - RowHeight;
    }

    static Node PlainRow(string option)
    {
        var row = new Node(option);
        row.Add<Image>();
        var text = new Node("Text", row) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
        text.Add<Label>(l => (l.Text, l.Style) = (option, new TextStyle { Color = Color.Black }));
        return row;
    }
}
