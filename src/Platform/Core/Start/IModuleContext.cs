namespace KestromPlatform.Core;

/// A part of the platform layer that starts with it.
public interface IModuleContext
{
    void Initialize();
}
