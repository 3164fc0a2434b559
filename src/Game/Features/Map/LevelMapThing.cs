using System.Numerics;

namespace Fennoway.Game;

/// <summary>Lies on the road until the player's kart drives over it.</summary>
public abstract class LevelMapThing : Component, IColliderTouch
{
    protected Image item = null!;
    bool isTaken;

    /// <summary>Of its picture as it lies there.</summary>
    protected abstract float Scale { get; }

    protected static Node Build<T>(Image picture, Action<T>? set = null) where T : LevelMapThing, new()
    {
        var node = Kit.Box(40, 40, picture);
        node.Name = typeof(T).Name;
        node.Add<Collider>();
        node.Add<T>(thing =>
        {
            thing.item = picture;
            set?.Invoke(thing);
        });
        return node;
    }

    protected override void WhenEnabled()
    {
        item.Node.LocalScale = new Vector3(Scale);
        isTaken = false;
    }

    void IColliderTouch.WhenColliderTouched(Collider other)
    {
        if (other.Node.Get<KartHandler>() != null) Take();
    }

    public void Take()
    {
        if (isTaken || !Node.Active || !item.Node.Active) return;
        isTaken = true;
        TakeAsync().Forget();
    }

    protected abstract Task TakeAsync();

    protected async Task ShrinkAsync() => await item.Node.ScaleTo(0, 0.2f);
}
