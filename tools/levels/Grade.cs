namespace Fennoway.Levels;

/// <summary>How one player fares on a board: how often they clear it, how often their row comes to six of seven, and how often they meet a stretch
/// that leaves next to no choice.</summary>
sealed record Play(double Ease, double Close, double Dull);

sealed record Grade(Play Average, Play Quick);
