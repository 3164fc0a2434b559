namespace Pages;

public enum PlayBoosterType { Undo = 0, Return = 1, Shuffle = 2 }
