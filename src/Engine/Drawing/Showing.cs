using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>How a graphic was last drawn: in which frame, as which of all, and what it showed where.</summary>
readonly record struct Showing(int Frame, int Order, int Look, SKRectI Area);
