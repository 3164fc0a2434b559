using Pexmora.Promotion;

namespace Fennoway.Tests.Game;

/// <summary>The ads of a game whose films end as the test says.</summary>
sealed class AdApp : TestApp
{
    Answer<bool> film = new();

    public AdApp(string? dataFolder = null, int memory = 8192, bool hasAds = true) : base(dataFolder)
    {
        Device.Info = Device.Info with { MemoryMegabytes = memory };
        AdKit.House.HasAds = hasAds;
        AdKit.House.Film = _ => (film = new()).Task;
        this.Await(Platform.InitAsync());
        Ads.Run();
        Steps(3);
    }

    public static AdManager Ads => AdManager.Instance!;
    /// <summary>What the callers heard.</summary>
    public List<string> Results { get; } = [];

    public void ShowVideo() => Ads.ShowVideo("heart", result => Results.Add($"{result}"));

    public void ShowInterstitial()
    {
        Ads.ShowInterstitial("ClearPopup", isEnter: false, result => Results.Add($"{result}"));
        Step(1.1);
        Steps(2);
    }

    public void EndFilm(bool isWatched = false)
    {
        film.Set(isWatched);
        Steps(3);
    }
}
