namespace KestromModule.Utility;

/// <summary>Stands on the whiteboard under the name of its class for as long as it lives. Nothing uses it yet.</summary>
public abstract class WhiteBoardComponent<T> : Component where T : WhiteBoardComponent<T>
{
    public static string Name => typeof(T).Name;
    public static T? Instance => WhiteBoard.Instance.Read<T>(Name);

    protected override void WhenCreated() => WhiteBoard.Instance.Write(Name, Node);
    protected override void WhenDestroyed() => WhiteBoard.Instance.Erase(Name);
}
