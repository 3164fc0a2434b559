namespace Fennoway.Engine;

/// <summary>Stands in for the kit that brings the advertisements of many networks.</summary>
public static class AdKit
{
    sealed class State
    {
        public readonly AdFilms Interstitials = new(hasReward: false), Rewards = new(hasReward: true);
        public readonly AdBanners Banners = new();
        public readonly HouseNetwork House = new();
        public Action? Started;
        public bool HasUserConsent;
    }

    static State My => Run.Get<State>();

    public static AdFilms Interstitials => My.Interstitials;
    public static AdFilms Rewards => My.Rewards;
    public static AdBanners Banners => My.Banners;
    public static HouseNetwork House => My.House;

    /// <summary>The kit is ready.</summary>
    public static event Action Started { add => My.Started += value; remove => My.Started -= value; }
    /// <summary>Networks may use what they know of the player.</summary>
    public static bool HasUserConsent { get => My.HasUserConsent; set => My.HasUserConsent = value; }

    /// <param name="key">By which the kit knows the maker.</param>
    public static void Start(string key, string userId) => House.Speak(() => My.Started?.Invoke());
}
