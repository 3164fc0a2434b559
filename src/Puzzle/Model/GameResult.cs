namespace Tessaro;

public enum GameResult
{
    None,
    Clear,
    Fail,
    Error,
}
