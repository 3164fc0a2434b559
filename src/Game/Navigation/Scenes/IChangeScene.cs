namespace KestromModule.Ombrel;

/// Shows how far the next scene is.
public interface IChangeScene
{
    /// From 0 to 1.
    void OnChangeSceneUpdate(float progress);
    void OnChangeSceneComplete();
}
