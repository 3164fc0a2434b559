namespace KestromPlatform.Lumeth.Template;

/// One of two that take turns at being seen.
public interface IBufferObject
{
    string Name { get; }
    void SetActiveObject(bool isActive);
    void OnChangedToFrontBuffer();
    void OnChangedToBackBuffer();
}
