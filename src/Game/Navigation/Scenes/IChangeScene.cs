namespace KestromModule.Ombrel;

/// <summary>Shows how far the next scene is.</summary>
public interface IChangeScene
{
    /// <summary>From 0 to 1.</summary>
    void OnChangeSceneUpdate(float progress);
    void OnChangeSceneComplete();
}
