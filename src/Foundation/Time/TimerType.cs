using KestromModule.Utility;

namespace KestromModule.TimeUtility;

/// <summary>The kinds of timer that the game declares.</summary>
public sealed class TimerType(int val, string name) : EnumAlt<TimerType>(val, name);
