namespace Fennoway.Engine;

/// <summary>The languages that share Chinese signs and draw them differently.</summary>
enum Signs { Simplified, Traditional, Japanese }
