namespace Fennoway.Engine;

/// The languages that share Chinese signs and draw them differently.
enum Signs { Simplified, Traditional, Japanese }
