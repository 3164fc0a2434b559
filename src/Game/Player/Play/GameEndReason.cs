namespace Pages;

public enum GameEndReason { WIN = 0, MOVE = 1, CANCEL = 2, FORCEQUIT = 3 }
