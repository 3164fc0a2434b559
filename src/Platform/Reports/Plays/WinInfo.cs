namespace KestromModule.CommonLog;

public enum WinInfo { CANCEL = -1, FAIL = 0, WIN = 1 }
