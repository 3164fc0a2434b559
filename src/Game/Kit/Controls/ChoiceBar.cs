namespace Fennoway.Game;

/// <summary>A choice of one among a few. The chosen one lies on top as a button, the others are part of the bar.</summary>
public sealed class ChoiceBar : Component
{
    readonly List<(Node Flat, Node Raised)> choices = [];
    int chosen;

    /// <summary>The player has chosen another.</summary>
    public event Action<int>? Changed;

    public int Chosen
    {
        get => chosen;
        set
        {
            chosen = value;
            for (var i = 0; i < choices.Count; i++)
            {
                choices[i].Flat.Active = i != chosen;
                choices[i].Raised.Active = i == chosen;
            }
        }
    }

    internal void Add(Node flat, Node raised)
    {
        var index = choices.Count;
        choices.Add((flat, raised));
        flat.Add<Button>().Clicked += () => Choose(index);
        Chosen = chosen;
    }

    void Choose(int index)
    {
        Chosen = index;
        Changed?.Invoke(index);
    }
}
