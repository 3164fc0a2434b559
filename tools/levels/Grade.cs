namespace Fennoway.Levels;

/// <summary>How one player fares on a board: how often they clear it, how often their row comes to six of seven, and the longest run of taps that
/// left no choice.</summary>
sealed record Play(double Ease, double Close, int Forced);

sealed record Grade(Play Careful, Play Average, Play Quick, Play Hasty)
{
    public int Forced => new[] { Careful, Average, Quick, Hasty }.Max(play => play.Forced);
}
