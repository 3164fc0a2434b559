namespace Fennoway.Game;

/// <summary>A part of the home page that looks different once something has happened in its event.</summary>
public interface IEventView
{
    void Redraw();
}
