using Pexmora.Native;

namespace KestromPlatform.Store;

/// <summary>Stands in for the game's page in the app store, where players rate it.</summary>
sealed class StorePagePanel : DeviceSheet
{
    const string StarsKey = "StoreStars";
    const int Most = 5;

    readonly Node[] given = new Node[Most];

    public static void Show() => Open<StorePagePanel>().Build();

    void Build()
    {
        Rise(520,
            Head(Kit.AppIcon(), "Fennoway", "Your stars stay on this device.").At(0, -96),
            Kit.Box(0, 0, [.. Enumerable.Range(0, Most).Select(Star)]).At(0, -254),
            Kit.Button("Close", Tone.Sky, OnEscape, 276, 96, 36).At(0, -424));
        Light(SettingsStore.GetInt(StarsKey));
    }

    Node Star(int place)
    {
        given[place] = Kit.Art("star", 1.5f, Shade.Near, Tone.Yellow.Values()).Node;
        var star = Kit.Art("star", 1.5f, values: Tone.Grey.Values()).Holds(given[place]).At((place - 2) * 112, 0);
        star.Catches = true;
        star.Node.Add<Button>().Clicked += () => Rate(place + 1);
        return star.Named($"{place + 1} stars").Node;
    }

    void Rate(int stars)
    {
        SettingsStore.SetInt(StarsKey, stars);
        Light(stars);
    }

    void Light(int stars)
    {
        for (var i = 0; i < Most; i++) given[i].Active = i < stars;
    }

    public override void OnEscape() => this.FadeAwayAsync().Forget();
}
