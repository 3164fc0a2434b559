namespace Fennoway.Game;

/// A booster to start a level with.
public enum BoosterState { Owned, Chosen, None, Free, Locked }
