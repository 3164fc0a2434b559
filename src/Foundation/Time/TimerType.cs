using KestromModule.Utility;

namespace KestromModule.TimeUtility;

/// The kinds of timer that the game declares.
public sealed class TimerType(int val, string name) : EnumAlt<TimerType>(val, name);
