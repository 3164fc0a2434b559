namespace KestromPlatform.Lumeth.Template;

/// <summary>One of two that take turns at being seen.</summary>
public interface IBufferObject
{
    string Name { get; }
    void SetActiveObject(bool isActive);
    void OnChangedToFrontBuffer();
    void OnChangedToBackBuffer();
}
