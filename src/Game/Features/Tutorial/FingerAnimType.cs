namespace Fennoway.Game;

public enum FingerAnimType { Click = 0, DragStart = 1, MoveTo = 2, DragEnd = 3 }
