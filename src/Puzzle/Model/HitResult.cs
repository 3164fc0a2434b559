namespace Tessaro;

public enum HitResult
{
    None,
    Hit,
    Destroyed,
}
