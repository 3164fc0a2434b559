namespace KestromModule.Ombrel;

/// <summary>Leads the eye from one page to the next.</summary>
public interface IPageTransition
{
    Task TransitionIn(IPageHandler page);
    Task TransitionOut(IPageHandler outPage);
}
