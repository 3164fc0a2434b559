using System.Numerics;
using SkiaSharp;

namespace Fennoway.Game;

// How a level is drawn.
public sealed partial class LevelMapItem
{
    const float LineWidth = MapRoad.HalfWidth * 2 - 16, Square = 16;
    /// <summary>Rewards and skulls lie so far below their level: the kart drives over them and never rests on them.</summary>
    const float ThingsBelow = 118;
    const float OpenedSign = 1.12f;

    static readonly Picture Chequers = Picture.Painted(LineWidth, 2 * Square, PaintChequers);

    public static Node Build()
    {
        var row = Kit.Box(720, MapRoad.Row);
        var item = row.Add<LevelMapItem>();
        item.sign = Kit.MapSign("", normal);
        item.levelText = item.sign.Label;
        item.heartItem = LevelMapRewardHeartItem.Build();
        item.coinItem = LevelMapRewardCoinItem.Build();
        item.hardSkull = LevelMapHardSkull.Build();
        item.centerLine = Kit.Field(LineWidth, 26, corner: 0);
        // It grows out of the ground, from the foot of its pole.
        item.flagBody = Kit.Art("flag", 1.1f, Shade.High).At(42, 50);
        item.flag = Kit.Box(0, 0, item.flagBody);
        item.flag.Add<Swaying>();
        item.flagPlace = Kit.Box(0, 0, item.flag);
        item.levelLine = Kit.Box(0, 0, Kit.Field(LineWidth, 38, Color.White, 0), item.centerLine, item.flagPlace);
        return row.Holds(item.sign, item.heartItem, item.coinItem, item.hardSkull, item.levelLine);
    }

    void PlaceOnRoad()
    {
        var road = MapRoad.XOf(LevelIndex);
        levelLine.At(road, 0);
        // At the outer kerb, away from the sign, and waving over the road.
        flagPlace.At(road < 0 ? -108 : 108, 20).LocalScale = new Vector3(road < 0 ? 1 : -1, 1, 1);
        // A hard level with a gift has both, side by side.
        var apart = isHard && levelNumber % 10 == 0 ? 41 : 0;
        var middle = road + MapRoad.XBelow(LevelIndex, ThingsBelow);
        heartItem.At(middle - apart, 6 - ThingsBelow);
        coinItem.At(middle - apart, 6 - ThingsBelow);
        hardSkull.At(middle + apart, 6 - ThingsBelow);
    }

    void Paint(Tone tone, bool isOpened)
    {
        centerLine.Color = Color.Of(tone.Bottom);
        centerLine.Picture = isOpened ? Chequers : null;
        centerLine.Node.Size = new Vector2(LineWidth, isOpened ? 2 * Square : 26);

        var scale = isOpened ? OpenedSign : 1;
        var aside = (MapRoad.HalfWidth + 66 * scale) * -MathF.Sign(MapRoad.XOf(LevelIndex));
        sign.At(MapRoad.XOf(LevelIndex) + aside, 6).Scaled(scale);
        sign.Ground.Picture = Picture.Art("sign", tone.Values());
        sign.Label.Outline(tone.Line);
    }

    static void PaintChequers(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = SKColors.White };
        for (var i = 0; i < LineWidth / Square; i++) canvas.DrawRect(i * Square, i % 2 * Square, Square, Square, paint);
    }
}
