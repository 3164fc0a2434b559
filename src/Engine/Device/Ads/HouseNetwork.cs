namespace Fennoway.Engine;

/// <summary>The one network that answers here: the house's own. The game draws what it shows. Whoever tests makes it as bad as others are.</summary>
public sealed class HouseNetwork
{
    /// <summary>Shows a film, for a reward or without one, and answers whether it was watched to its end.</summary>
    public Func<bool, Task<bool>>? Film { get; set; }
    /// <summary>Shows and hides the strip at the lower edge.</summary>
    public Action<bool> Banner { get; set; } = _ => { };
    public bool HasAds { get; set; } = true;
    public int LoadMilliseconds { get; set; }
    /// <summary>For each film, in US dollars.</summary>
    public double Revenue { get; set; }
    /// <summary>Others call back from threads of their own.</summary>
    public Action<Action> Speak { get; set; } = tell => tell();
    /// <summary>A film covers the screen.</summary>
    public bool IsPlaying { get; private set; }

    internal AdInfo Describe(string unitId) => new(unitId, "House", Revenue: Revenue);

    /// <summary>A film that breaks off was not watched.</summary>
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
