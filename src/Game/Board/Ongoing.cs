namespace Tessaro;

/// <summary>Counts what is under way. Who takes part holds a turn in a `using`, so that the count also falls when they fail.</summary>
public sealed class Ongoing
{
    public int Count { get; private set; }

    public Turn Begin()
    {
        Count++;
        return new Turn(this);
    }

    public readonly struct Turn(Ongoing of) : IDisposable
    {
        public void Dispose() => of.Count--;
    }
}
