namespace Pexmora.Native;

/// A device that can do nothing.
public sealed class DummyExt : NativeInterfaceBase;
