namespace Fennoway.Game;

/// <summary>A booster to start a level with.</summary>
public enum BoosterState { Owned, Chosen, None, Free, Locked }
