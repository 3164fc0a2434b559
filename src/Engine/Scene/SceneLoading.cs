namespace Fennoway.Engine;

/// A scene on its way. It is built first, and its nodes come to life when nothing holds it back any more.
public sealed class SceneLoading
{
    /// What the progress shows while a built scene waits to be activated.
    public const float Built = 0.9f;

    readonly string name;
    readonly bool beside;

    internal SceneLoading(string name, Func<Node> build, bool beside)
    {
        (this.name, this.beside) = (name, beside);
        Done = RunAsync(build);
        Done.Forget(); // a scene that cannot be built is told, whoever waits for it
    }

    /// Keeps the built scene from coming to life.
    public bool IsHeld { get; set; }
    /// From 0 to 1.
    public float Progress { get; private set; }
    public bool IsDone => Progress >= 1;
    /// Completes when the scene lives.
    public Task Done { get; }

    async Task RunAsync(Func<Node> build)
    {
        await Frame.Next();
        var content = build();
        Progress = Built;
        await Frame.Until(() => !IsHeld);
        if (beside) Scene.Add(name, content);
        else Scene.Replace(name, content);
        Progress = 1;
    }
}
