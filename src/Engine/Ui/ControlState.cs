namespace Fennoway.Engine;

public enum ControlState { Normal, Over, Pressed, Selected, Disabled }
