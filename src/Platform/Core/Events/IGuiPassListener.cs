namespace KestromPlatform.Base;

/// <summary>Hears of every frame that is about to be drawn.</summary>
public interface IGuiPassListener
{
    void OnGuiPass();
}
