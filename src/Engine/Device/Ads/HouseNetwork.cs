namespace Fennoway.Engine;

/// The one network that answers here: the house's own. The game draws what it shows. Whoever tests makes it as bad as others are.
public sealed class HouseNetwork
{
    /// Shows a film, for a reward or without one, and answers whether it was watched to its end.
    public Func<bool, Task<bool>>? Film { get; set; }
    /// Shows and hides the strip at the lower edge.
    public Action<bool> Banner { get; set; } = _ => { };
    public bool HasAds { get; set; } = true;
    public int LoadMilliseconds { get; set; }
    /// For each film, in US dollars.
    public double Revenue { get; set; }
    /// Others call back from threads of their own.
    public Action<Action> Speak { get; set; } = tell => tell();
    /// A film covers the screen.
    public bool IsPlaying { get; private set; }

    internal AdInfo Describe(string unitId) => new(unitId, "House", Revenue: Revenue);

    /// A film that breaks off was not watched.
    internal async Task<bool> PlayAsync(Func<bool, Task<bool>> film, bool hasReward)
    {
        IsPlaying = true;
        try
        {
            return await film(hasReward);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
        finally
        {
            IsPlaying = false;
        }
    }
}
