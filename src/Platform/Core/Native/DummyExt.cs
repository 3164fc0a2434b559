namespace Pexmora.Native;

/// <summary>A device that can do nothing. Nothing uses it yet.</summary>
public sealed class DummyExt : NativeInterfaceBase;
