public delegate void ObjectRecuyclerChangedEventHandler(int available, int total);

/// <summary>Copies of one template that are switched off instead of destroyed. Nothing uses it yet.</summary>
public class ObjectRecycler
{
    List<Node> objectList = [];

    public event ObjectRecuyclerChangedEventHandler? onObjectRecyclerChanged;
    public Node? parent;
    public Node? objectToRecycle;
    public int totalObjectsAtStart;

    public ObjectRecycler() => Init();
    public ObjectRecycler(Node go, int totalObjectsAtStart) => Init(go, totalObjectsAtStart, null);

    /// <summary>The first that is free, or a new one; switched on.</summary>
    public Node nextFree
    {
        get
        {
            var free = objectList.Find(one => !one.Active) ?? Add();
            free.Active = true;
            Tell();
            return free;
        }
    }

    public void Init() => Init(objectToRecycle, totalObjectsAtStart, parent);
    public void Init(Node? newParent) => Init(objectToRecycle, totalObjectsAtStart, newParent);

    /// <summary>What an earlier pool held is forgotten, not destroyed.</summary>
    public void Init(Node? go, int total, Node? newParent)
    {
        (objectList, objectToRecycle, parent) = ([], go, newParent);
        for (var i = 0; i < total; i++) Add();
    }

    public void freeObject(Node objectToFree)
    {
        objectToFree.Active = false;
        Tell();
    }

    public void freeAll() => objectList.ForEach(one => one.Active = false);

    Node Add()
    {
        var added = objectToRecycle!.Copy();
        added.Active = false;
        added.SetParent(parent ?? Scene.Current.Root, keepPlace: false);
        objectList.Add(added);
        return added;
    }

    void Tell() => onObjectRecyclerChanged?.Invoke(objectList.Count(one => !one.Active), objectList.Count);
}
