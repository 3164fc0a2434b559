using System.Numerics;

namespace Tessaro;

// The row of slots, and the shorter one that holds what was returned from it.
public partial class View
{
    /// <summary>Squared: so near to its place counts as there.</summary>
    public const float AtRest = 1e-10f;
    const float Shift = 1.5f;

    MemoryView[] SlotsInUse => MemoryViews[..Math.Min(MemoryViews.Length, Controller!.MaxMemoryCount)];

    static MemoryView? SlotOf(MemoryView[] row, Entity entity) => Array.Find(row, slot => ReferenceEquals(slot.EntityView?.Entity, entity));

    public virtual void OnMoveToMemory(Tile tile, Entity entity)
    {
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        MoveToMemoryAsync(tile, entity).Forget();
    }

    async Task MoveToMemoryAsync(Tile tile, Entity entity)
    {
        using var moving = Animations.Begin();
        entity.IsMoving = true;
        try
        {
            if (await OnMoveBottom(tile, entity) is EntityView view) await JoinRowAsync(view, joinsColor: true);
        }
        finally
        {
            entity.IsMoving = false;
        }
    }

    public void OnMoveToMemoryFromTemp(Entity entity)
    {
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        if (SlotOf(TempMemoryViews, entity) is { EntityView: { } view } slot) MoveBackToMemoryAsync(slot, view).Forget();
    }

    async Task MoveBackToMemoryAsync(MemoryView slot, EntityView view)
    {
        using var moving = Animations.Begin();
        view.Entity.IsMoving = true;
        try
        {
            slot.RemoveEntity(destroy: false, immediately: false, delay: 0);
            view.SetAside(false);
            SortTempMemoryAsync().Forget();
            view.Node.SetParent(memoryViewRoot);
            // Whole threes of its colour are about to leave: it must not stand among them.
            var shown = MemoryViews.Count(other => other.EntityView?.Entity.Color == view.Entity.Color);
            await JoinRowAsync(view, joinsColor: shown % 3 != 0);
        }
        finally
        {
            view.Entity.IsMoving = false;
        }
    }

    /// <summary>Brings a piece into the slot that the row has for it at this moment, and waits until it rests.</summary>
    async Task JoinRowAsync(EntityView view, bool joinsColor)
    {
        while (!IsTakenBack(view))
        {
            if (MakeRoom(view.Entity, joinsColor) is { } slot)
            {
                await slot.AddAndMoveEntityAsync(view, immediately: false, durationMultipler: 1);
                // It may have been sent on to another slot.
                if (!IsResting(view)) await Frame.Until(() => IsResting(view));
                if (view.IsAlive) view.Settle();
                return;
            }
            // Its three are complete, and they can only leave when it has come: it needs no slot of its own.
            if (!IsInRow(view.Entity) && !SlotsInUse.Any(other => other.IsEmpty))
            {
                await HostOf(view.Entity).WelcomeAsync(view);
                return;
            }
            await Frame.Next();
        }
    }

    bool IsInRow(Entity entity) => Controller!.Memory.Exists(other => ReferenceEquals(other, entity));
    static bool IsTakenBack(EntityView view) => !view.IsAlive || view.TileView != null;
    static bool IsResting(EntityView view) => !view.IsAlive || view.Node.LocalPosition.LengthSquared() < AtRest;

    /// <summary>The slot behind the last of its colour, the others moved on, or else the first empty one. None while there is no room.</summary>
    MemoryView? MakeRoom(Entity entity, bool joinsColor)
    {
        var slots = SlotsInUse;
        var last = joinsColor ? LastOfColor(slots, entity) : -1;
        if (last < 0) return Array.Find(slots, slot => slot.IsEmpty);
        if (!slots.Skip(last + 1).Any(slot => slot.IsEmpty)) return null;
        MoveToNextSlot(last + 1);
        return slots[last + 1];
    }

    static int LastOfColor(MemoryView[] slots, Entity entity) => Array.FindLastIndex(slots, slot => slot.EntityView?.Entity.Color == entity.Color);

    MemoryView HostOf(Entity entity) => SlotsInUse[LastOfColor(SlotsInUse, entity) is >= 0 and var last ? last : ^1];

    /// <summary>The rightmost piece moves first. A slot keeps its piece until the next one takes it.</summary>
    void MoveToNextSlot(int index)
    {
        if (index >= MemoryViews.Length - 1 || MemoryViews[index].EntityView is not { } view) return;
        MoveToNextSlot(index + 1);
        MemoryViews[index + 1].AddAndMoveEntityAsync(view, immediately: false, Shift).Forget();
    }

    public void OnMoveFromMemory(Tile tile, Entity entity)
    {
        var slot = SlotOf(MemoryViews, entity);
        // One that has not reached the row yet turns back from where it is.
        if ((slot?.EntityView ?? entity.Listener) is not EntityView view || GetTileView(tile) is not { } tileView) return;
        slot?.RemoveEntity(destroy: false, immediately: false, delay: 0);
        Puff(view.Node);
        // It belongs to the cell again before its way ends, so that nobody takes it for one that has arrived.
        tileView.AddEntityView(view);
        Tween.Kill(view);
        Tween.Kill(view.Node);
        (view.Node.LocalPosition, view.Node.LocalAngles, view.Node.LocalScale) = (Vector3.Zero, MemoryView.Parked, new Vector3(0.57f));
        view.Node.ScaleTo(1, 0.2f, Ease.OutBack).Named(view.Node);
        Puff(view.Node);
        SortMemoryAsync().Forget();
    }

    /// <summary>It is gone from here, or suddenly there.</summary>
    void Puff(Node piece)
    {
        // Right behind the piece, which stays in sight, and as large, else it would hide the clouds.
        var smoke = new Node("Puff", Node) { Extent = new Vector2(90), Position = piece.Position + Vector3.UnitZ };
        smoke.Add<Particles>(Kit.SmokePuff);
        smoke.DestroyAfter(1000).Forget();
    }

    public void OnMoveToTempMemory(Entity entity)
    {
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        if (SlotOf(MemoryViews, entity) is { EntityView: { } view } slot) MoveToTempMemoryAsync(slot, view).Forget();
        // Nobody else tells it when the piece was brought back and that is undone.
        OnRemainMemoryCount(Controller!.MaxMemoryCount - Controller.Memory.Count);
    }

    async Task MoveToTempMemoryAsync(MemoryView slot, EntityView view)
    {
        view.Node.SetParent(tempMemoryViewRoot);
        view.SetAside(true);
        slot.RemoveEntity(destroy: false, immediately: false, delay: 0);
        if (Array.Find(TempMemoryViews, other => other.IsEmpty) is { } free)
        {
            var arrival = free.AddAndMoveEntityAsync(view, immediately: false, durationMultipler: 1);
            ShowTempRow();
            await arrival;
        }
        await SortMemoryAsync();
    }

    public void OnCreateMemory(Entity entity)
    {
        if (Array.Find(MemoryViews, slot => slot.IsEmpty) is { } free) CreateMemoryAsync(free, entity).Forget();
    }

    async Task CreateMemoryAsync(MemoryView slot, Entity entity)
    {
        var view = CreateEntityView(entity);
        slot.CellRoot.Holds(view.Node);
        view.OnCreate(this, DrawMode.Game).Forget();
        (view as NormalPieceView)?.SetCanTouchUI(true);
        await slot.AddAndMoveEntityAsync(view, immediately: true, durationMultipler: 1);
        await SortMemoryAsync();
    }

    public void OnDestroyMemory(Entity entity, int index) => DestroyMemoryAsync(entity, index).Forget();

    /// <summary>The three leave one after another; the row closes up once.</summary>
    async Task DestroyMemoryAsync(Entity entity, int index)
    {
        if (IsSorting) await Frame.Until(() => !IsSorting);
        var delay = index * 100;
        if (index == 2) Swell(delay / 1000f);
        if (SlotOf(MemoryViews, entity) is { } slot) slot.RemoveEntity(destroy: true, immediately: false, delay);
        else if (entity.Listener is EntityView guest) guest.DestroyAsync(isImmediately: false, delay).Forget();
        if (index != 0) return;
        await Frame.Delay(200);
        await SortMemoryAsync();
    }

    public void OnMatch()
    {
        SimpleSound.Play(SoundName.kart_match3);
        VibrationHelper.PlayPreset(HapticPreset.Failure);
    }

    /// <summary>Lets the last of the three go.</summary>
    void Swell(float delay) => new Sequence(memoryPlace)
        .Pause(delay)
        .Append(memoryPlace.ScaleTo(1.03f, 0.09f))
        .Append(memoryPlace.ScaleTo(1, 0.09f));

    /// <summary>It is full, and nothing goes on: it shakes its head, and the karts hop one after the other.</summary>
    public void Protest()
    {
        SimpleSound.Play(SoundName.kart_match2);
        VibrationHelper.PlayPreset(HapticPreset.Warning);
        var protest = new Sequence(memoryPlace);
        foreach (var aside in new[] { 14, -12, 9, -6, 0 }) protest.Append(memoryPlace.MoveXTo(RowX + aside, 0.07f));
        for (var i = 0; i < MemoryViews.Length; i++)
        {
            var slot = MemoryViews[i];
            protest.CallAt(0.03f * i, () => slot.EntityView?.Settle());
        }
    }

    /// <summary>Closes the gaps of the row, once at a time.</summary>
    public async Task SortMemoryAsync()
    {
        if (IsSorting) await Frame.Until(() => !IsSorting);
        using var sorting = Sortings.Begin();
        await CloseUpAsync(MemoryViews);
    }

    public async Task SortTempMemoryAsync()
    {
        var closing = CloseUpAsync(TempMemoryViews);
        ShowTempRow();
        await closing;
    }

    static Task CloseUpAsync(MemoryView[] row)
    {
        var views = row.Select(slot => slot.EntityView).OfType<EntityView>().ToArray();
        foreach (var slot in row) slot.EntityView = null;
        return Task.WhenAll(views.Select((view, i) => row[i].AddAndMoveEntityAsync(view, immediately: false, Shift)).ToArray());
    }
}
