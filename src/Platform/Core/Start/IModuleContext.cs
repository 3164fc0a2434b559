namespace KestromPlatform.Core;

/// <summary>A part of the platform layer that starts with it.</summary>
public interface IModuleContext
{
    void Initialize();
}
