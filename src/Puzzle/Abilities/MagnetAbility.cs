namespace Tessaro;

/// <summary>Takes three pieces of one colour off the game, from the board and, where it has too few, from the spawners.</summary>
public sealed class MagnetAbility(Controller controller) : Ability<bool>(null, controller)
{
    const int Taken = 3;
    /// <summary>The neighbours feel the blow when the magnet's picture has got that far.</summary>
    const int BlowDelay = 500;

    public override AbilityIndex Index => AbilityIndex.MagneticAbility;
    public ColorIndex pickedColorIndex { get; private set; }
    /// <summary>A spawner's tile stands here once for each piece taken from it.</summary>
    public List<Tile> TilesToHit { get; set; } = [];

    public override void Run()
    {
        var candidates = Controller.Tiles.Where(tile => tile.Piece is NormalPiece);
        // Pieces under a cover are the hardest to get at, so one of them decides the colour. One that already waits in the row may lack three.
        var group = MathUtility.Shuffle(candidates)
            .OrderByDescending(tile => tile.Stack.Any(entity => entity.Layer > Layer.Piece))
            .GroupBy(tile => tile.Piece!.Color)
            .FirstOrDefault(color => color.Count() + CountInSpawners(color.Key) >= Taken);
        if (group is null) return;
        pickedColorIndex = group.Key;
        TilesToHit = [.. group.Take(Taken)];
        AddSpawners();
        RunInternal();
    }

    int CountInSpawners(ColorIndex color) =>
        Controller.Tiles.Sum(tile => tile.Piece is SpawnerPiece spawner ? spawner.ColorIndices.Count(other => other == color) : 0);

    void AddSpawners()
    {
        var spawners = Controller.Tiles.Where(tile => SpawnerWithColor(tile)).ToArray();
        if (spawners.Length == 0) return;
        for (var i = 0; TilesToHit.Count < Taken; i++) TilesToHit.Add(spawners[i % spawners.Length]);
    }

    bool SpawnerWithColor(Tile tile) => tile.Piece is SpawnerPiece spawner && spawner.ColorIndices.Contains(pickedColorIndex);

    public void RunInternal()
    {
        foreach (var tile in TilesToHit)
            foreach (var entity in tile.Stack.Reverse()) Take(tile, entity);
        Controller.CalculateActiveTiles();
    }

    void Take(Tile tile, Entity entity)
    {
        switch (entity)
        {
            case NormalPiece:
                tile.RemoveLayer(Layer.Piece);
                SplashHitAsync(tile).Forget();
                break;
            case SpawnerPiece spawner:
                spawner.RemoveColorIndex(pickedColorIndex);
                spawner.Durability--;
                spawner.Listener?.OnUpdate().Forget();
                break;
            case InvisibleCover:
                HitAsync(tile).Forget();
                break;
        }
    }

    public async Task SplashHitAsync(Tile tile)
    {
        await Frame.Delay(BlowDelay, Controller.ThisGame);
        Controller.SplashHit(tile, triggeredByPrev: false);
    }

    public async Task HitAsync(Tile tile)
    {
        await Frame.Delay(BlowDelay, Controller.ThisGame);
        Controller.Hit(tile, triggeredByPrev: false);
    }

    public override void Undo(bool undoParam) { }
}
