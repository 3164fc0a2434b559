namespace KestromModule.Ombrel;

public interface IPopupAnimation
{
    Task AnimationIn();
    Task AnimationOut();
}
