namespace KestromPlatform.Base;

/// Hears of every frame that is about to be drawn.
public interface IGuiPassListener
{
    void OnGuiPass();
}
