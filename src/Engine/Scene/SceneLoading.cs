namespace Fennoway.Engine;

/// <summary>A scene on its way. It is built first, and its nodes come to life when nothing holds it back any more.</summary>
public sealed class SceneLoading
{
    /// <summary>What the progress shows while a built scene waits to be activated.</summary>
    public const float Built = 0.9f;

    readonly string name;
    readonly bool beside;

    internal SceneLoading(string name, Func<Node> build, bool beside)
    {
        (this.name, this.beside) = (name, beside);
        Done = RunAsync(build);
        Done.Forget(); // a scene that cannot be built is told, whoever waits for it
    }

    /// <summary>Keeps the built scene from coming to life.</summary>
    public bool IsHeld { get; set; }
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }
    public bool IsDone => Progress >= 1;
    /// <summary>Completes when the scene lives.</summary>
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
