using System.Numerics;

namespace Tessaro;

/// <summary>Shows one entity, hears of its changes and takes the presses on it.
/// Tweens that a view stops later are named after what they belong to: the view, or the node that they move.</summary>
public class EntityView : Component, IEntityView
{
    public Entity Entity { get; set; } = null!;
    /// <summary>The cell that holds it; none while it drives off, in the row, and as a tool.</summary>
    public TileView? TileView { get; set; }
    public View? View { get; set; }
    public DrawMode DrawMode { get; set; }

    /// <summary>Without an entity it keeps the one it has.</summary>
    public virtual void Initialize(TileView? tileView, Entity? entity)
    {
        TileView = tileView;
        if (entity != null) Entity = entity;
        Entity.AddListener(this);
    }

    public virtual Task OnCreate(View? view, DrawMode drawMode)
    {
        (View, DrawMode) = (view, drawMode);
        Node.LocalAngles = Vector3.Zero;
        return Task.CompletedTask;
    }

    public virtual Task OnUpdate() => Task.CompletedTask;
    public virtual Task OnMove(Tile fromTile, Tile toTile) => Task.CompletedTask;
    public virtual Task OnMake(Vector3 fromPosition) => Enlarge();

    /// <summary>The delay, in milliseconds, is for pieces that leave one after another.</summary>
    public virtual Task DestroyAsync(bool isImmediately, float delay = 0)
    {
        Node.DestroyNow();
        return Task.CompletedTask;
    }

    /// <summary>Leaves the board along these cells.</summary>
    public virtual Task OnMoveBottom(List<TileView> path) => Task.CompletedTask;
    public virtual Task OnMoveMemory() => Task.CompletedTask;
    public virtual void PlayMoveEffect() { }
    public virtual void StopMoveEffect() { }

    /// <summary>Beside the row a tap brings it back; in the row there is nothing more to tap.</summary>
    public virtual void SetAside(bool isAside) { }

    /// <summary>It has come to its slot.</summary>
    public virtual void Settle() { }
    /// <summary>How large it is beside its size on the board: slots are smaller than cells.</summary>
    public virtual void ResizeTo(float scale, float seconds) { }

    public async Task Enlarge()
    {
        Node.LocalPosition = new Vector3(0, 0, Node.LocalPosition.Z);
        Node.LocalScale = Vector3.Zero;
        await Node.ScaleTo(1, 0.3f);
    }

    /// <summary>Below a popup nothing is pressed, but for what the tutorial points at.</summary>
    public bool CanMouseDown()
    {
        if (ScreenMultiLock.IsLock) return false;
        return Node.Get<IPressedBelowPopup>() is { TakesPresses: true } || PopupManager.GetPopupStackCount() <= 0;
    }

    /// <summary>The rules must not call a view that is gone, nor lose the one that took its place.</summary>
    protected override void WhenDestroyed()
    {
        if (ReferenceEquals(Entity?.Listener, this)) Entity.RemoveListener();
    }
}
