namespace Tessaro;

/// <summary>A thing on the board. Equality is by value: two red pieces are equal, so lists of entities must look for the very object.</summary>
public class Entity(EntityModel model) : IComparable<Entity>, IEquatable<Entity>, ICloneable<Entity>
{
    /// <summary>Shared with the tile's stored list: what is written here is written there.</summary>
    public EntityModel Model { get; } = model;
    public IEntityEvent? Listener { get; private set; }
    public int DisplayType { get; set; }
    /// <summary>True while the view drives the piece; a match waits for it.</summary>
    public bool IsMoving { get; set; }

    public EntityIndex Index => Model.index;
    public Layer Layer => Model.layer;
    public virtual int Durability { get => Model.durability; set => Model.durability = value; }
    public virtual ColorIndex Color { get => Model.color; set => Model.color = value; }

    /// <summary>Keeps the piece beneath from being touched.</summary>
    public virtual bool PreventTouch => false;
    public virtual bool CanPassThrough => Layer != Layer.Piece;
    public virtual bool CanAddMemory => Index is EntityIndex.NormalPiece or EntityIndex.GoalPiece;
    public virtual bool CanBeHit => false;
    public virtual bool CanBeSplashHit => false;

    public void AddListener(IEntityEvent listener) => Listener = listener;
    public void RemoveListener() => Listener = null;

    public virtual Entity Clone() => new(Model.Clone());
    public virtual HitResultInfo Hit() => default;

    /// <summary>Once for every entity when a game starts.</summary>
    public virtual void InitializeAfterCreateEntity(Controller controller, Tile tile) { }
    /// <summary>After every touch, for spawners, sinkers and lock panels.</summary>
    public virtual void OnAfterTouch(Controller controller, Tile tile) { }

    // The level editor's wheel and keys; true when the entity changed.
    public virtual bool OnMouseScrollDelta(int scrollAmount) => false;
    public virtual bool OnAnyKeyDown(Controller controller, Tile tile) => false;
    public virtual bool OnAnyKeyDown(Controller controller) => false;

    public int CompareTo(Entity? other) => other is null ? 1 : Layer.CompareTo(other.Layer);
    public bool Equals(Entity? other) => ReferenceEquals(this, other) || other is not null && Model.Equals(other.Model);
    public override bool Equals(object? obj) => obj is Entity other && other.GetType() == GetType() && Equals(other);
    public override int GetHashCode() => Model.GetHashCode();
}
