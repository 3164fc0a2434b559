namespace Fennoway.Game;

/// Something that looks different once the day's spin is used.
public interface IEventView
{
    void Redraw();
}
