namespace Pages;

/// <summary>The places in `BoosterInfo.Play`.</summary>
public enum PlayBoosterType { Undo = 0, Return = 1, Shuffle = 2 }
