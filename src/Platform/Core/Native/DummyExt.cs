namespace Pexmora.Native;

/// <summary>A device that can do nothing.</summary>
public sealed class DummyExt : NativeInterfaceBase;
