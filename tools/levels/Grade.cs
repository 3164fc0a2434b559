namespace Fennoway.Levels;

/// How often each strategy clears a board, from 0 to 1.
sealed record Grade(double Random, double Greedy, double Careful);
