namespace Fennoway.Game;

/// <summary>What moves over the map by itself, below its signs: some petals, and the shadows of clouds.</summary>
static class Breeze
{
    /// <summary>One here and one there on each land: how high, how many seconds it takes, and how many of them are over at the start.</summary>
    static readonly (float Height, float Seconds, float Over)[] Clouds = [(420, 120, 74), (1420, 150, 58)];

    public static void Over(MapGround ground)
    {
        if (Renderer.IsPlain) return;
        foreach (var land in ground.Lands)
            land.Holds([.. Clouds.Select(cloud => WaveEffector.BuildShade(MapLand.Width, cloud.Seconds, cloud.Over).At(0, cloud.Height, Side.Bottom))]);
        ground.Air.Holds(Pages.FallEffect.Build(Screen.Widest, Screen.Height));
    }
}
