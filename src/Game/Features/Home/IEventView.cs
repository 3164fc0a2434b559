namespace Fennoway.Game;

/// A part of the home page that looks different once something has happened in its event.
public interface IEventView
{
    void Redraw();
}
