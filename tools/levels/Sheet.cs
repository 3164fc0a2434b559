using SkiaSharp;

namespace Fennoway.Levels;

/// <summary>Draws many boards onto one picture.</summary>
sealed class Sheet(int columns)
{
    const float Cell = 12;
    const float BoardWidth = Cell * Drawing.Width + 14;
    const float BoardHeight = Cell * Drawing.Height + 28;

    static readonly SKColor[] Karts =
    [
        new(0xFFF2323F), new(0xFFFF9420), new(0xFFFFD422), new(0xFF3DB548), new(0xFF2796F7), new(0xFF27327C), new(0xFF8537D4), new(0xFF3CE0D1), new(0xFF743F22),
    ];

    readonly List<(string Title, Tile[] Tiles)> boards = [];
    readonly SKTypeface face = SKTypeface.FromFile(Resources.PathOf("fonts/fredoka-latin-600-normal.woff"));

    /// <summary>Levels as a player meets them, with colours, counted from 1.</summary>
    public static Sheet OfLevels(int first, int last)
    {
        var sheet = new Sheet(5 * LevelLoader.PhasePerLevel);
        for (var level = first; level <= last; level++)
            for (var phase = 1; phase <= LevelLoader.PhasePerLevel; phase++)
            {
                var game = new SimulationController();
                game.StartGame(LevelLoader.GetLevel(LevelLoader.GetLevelIndex(level - 1, phase - 1)), isReplay: false);
                sheet.boards.Add(($"{level}-{phase}" + (game.CurrentLevel.isHard ? " hard" : ""), game.Tiles));
            }
        return sheet;
    }

    public void Save(string file)
    {
        var rows = (boards.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo((int)(columns * BoardWidth), (int)(rows * BoardHeight)));
        surface.Canvas.Clear(new SKColor(0xFF2A3050));
        for (var i = 0; i < boards.Count; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % columns * BoardWidth + 7, i / columns * BoardHeight + 20);
            Draw(surface.Canvas, boards[i].Title, boards[i].Tiles);
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    void Draw(SKCanvas canvas, string title, Tile[] tiles)
    {
        using var font = new SKFont(face, 11);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawText(title, 0, -5, SKTextAlign.Left, font, white);
        foreach (var tile in tiles)
        {
            var cell = SKRect.Create(tile.X * Cell, (Drawing.Height - 1 - tile.Y) * Cell, Cell, Cell);
            Fill(canvas, cell, tile.IsOpened ? new SKColor(0xFFC3CADF) : new SKColor(0xFF8FCB6B), 0);
            foreach (var entity in tile.Entities.Values) Draw(canvas, cell, entity, font);
        }
    }

    static void Draw(SKCanvas canvas, SKRect cell, Entity entity, SKFont font)
    {
        switch (entity)
        {
            case NormalPiece piece:
                Fill(canvas, SKRect.Inflate(cell, -1, -1), piece.Color < ColorIndex.End ? Karts[(int)piece.Color] : SKColors.SlateGray, 3);
                break;
            case SpawnerPiece garage:
                Fill(canvas, cell, new SKColor(0xFF3B2A1A), 0);
                Write(canvas, cell, garage.Durability + Arrow(garage.Model.commonIntParam), SKColors.White, font);
                break;
            case SinkerPiece truck:
                Fill(canvas, cell, SKColors.White, 0);
                Write(canvas, cell, Arrow(truck.Model.commonIntParam), SKColors.Black, font);
                break;
            case LockPanel { IsKey: true }:
                Fill(canvas, cell, SKColors.HotPink, 6);
                Write(canvas, cell, "K", SKColors.White, font);
                break;
            case LockPanel:
                Fill(canvas, SKRect.Inflate(cell, -1, -3), SKColors.DeepPink, 0);
                break;
            case VisibleCover:
                Fill(canvas, SKRect.Inflate(cell, -4, -4), SKColors.OrangeRed, 0);
                Fill(canvas, SKRect.Inflate(cell, -5, -5), SKColors.White, 0);
                break;
            case InvisibleCover:
                Fill(canvas, cell, new SKColor(0xFFB98040), 0);
                Fill(canvas, SKRect.Inflate(cell, -3, -3), new SKColor(0xFFDDA868), 0);
                break;
        }
    }

    static string Arrow(int direction) => Sign.Garages[direction].ToString();

    static void Fill(SKCanvas canvas, SKRect area, SKColor color, float round)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawRoundRect(area, round, round, paint);
    }

    static void Write(SKCanvas canvas, SKRect cell, string text, SKColor color, SKFont font)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawText(text, cell.MidX, cell.Bottom - 2.5f, SKTextAlign.Center, font, paint);
    }
}
