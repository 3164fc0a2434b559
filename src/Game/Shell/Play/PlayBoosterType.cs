namespace Pages;

/// The places in `BoosterInfo.Play`.
public enum PlayBoosterType { Undo = 0, Return = 1, Shuffle = 2 }
