using System.Numerics;
using Record;
using Tessaro;

namespace Fennoway.Game;

/// The road of all levels, with the player's kart on the next one. Until it can be scrolled it shows the levels around the player.
public sealed class LevelMap : Component
{
    const string LastShownKey = "LastShownIndex";
    const int Behind = 1, Ahead = 4;

    Node levels = null!;

    /// A level was opened since the map was last seen.
    public bool NeedClearAnimation => LastShownIndex < PlayerInfo.HighestOpenedLevelIndex;
    public int LastShownIndex { get => SettingsStore.GetInt(LastShownKey); set => SettingsStore.SetInt(LastShownKey, value); }

    public static LevelMap Build()
    {
        var levels = new Node("Levels").Fill();
        var road = new Node("Road") { Extent = MapRoad.Picture.Size }.Add<Image>(image => image.Picture = MapRoad.Picture);
        return new Node(nameof(LevelMap)).Fill().Holds(road, levels).Add<LevelMap>(map => map.levels = levels);
    }

    public Task OnEnter()
    {
        var now = PlayerInfo.HighestOpenedLevelIndex;
        for (var rows = Ahead; rows >= -Behind; rows--)
            if (now + rows >= 0 && now + rows < LevelLoader.LevelSettings?.maxLevel) ShowLevel(now + rows, rows);
        levels.Holds(
            Kit.Art("flag", 1.1f, Shade.High).At(MapRoad.PlaceOf(0).X - 66, MapRoad.PlaceOf(0).Y + 70),
            Kit.KartUp(ColorIndex.Red, 1.62f, Shade.Tall).At(MapRoad.PlaceOf(0).X, MapRoad.PlaceOf(0).Y - 6));
        LastShownIndex = now;
        return Task.CompletedTask;
    }

    public void OnLeave()
    {
        foreach (var shown in levels.Children.ToArray()) shown.Destroy();
    }

    /// A stripe on the road, and a sign on the free side of its swing.
    void ShowLevel(int levelIndex, int rows)
    {
        var isHard = ThemeHelper.GetTheme(levelIndex).themeType == ThemeType.Hard;
        var tone = rows < 0 ? Tone.Grey : rows == 0 ? Tone.Green : isHard ? Tone.Red : Tone.Light;
        var (place, scale, width) = (MapRoad.PlaceOf(rows), rows == 0 ? 1.12f : 1, MapRoad.HalfWidth * 2 - 16);
        var aside = (MapRoad.HalfWidth + 66 * scale) * (place.X < 0 ? 1 : -1);
        levels.Holds(
            Kit.Field(width, 38, Color.White, 0).At(place.X, place.Y),
            Kit.Field(width, 26, Color.Of(tone.Bottom), 0).At(place.X, place.Y),
            Kit.MapSign($"{levelIndex + 1}", tone, scale).At(place.X + aside, place.Y + 6));
    }
}
