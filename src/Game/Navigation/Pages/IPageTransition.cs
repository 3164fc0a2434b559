namespace KestromModule.Ombrel;

/// Leads the eye from one page to the next.
public interface IPageTransition
{
    Task TransitionIn(IPageHandler page);
    Task TransitionOut(IPageHandler outPage);
}
