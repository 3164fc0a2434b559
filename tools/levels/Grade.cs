namespace Fennoway.Levels;

/// How often each strategy clears a board, from 0 to 1.
sealed record Grade(double Random, double Greedy, double Careful)
{
    /// Most people play somewhere between quick and careful.
    public double Ease => (Greedy + Careful) / 2;
}
