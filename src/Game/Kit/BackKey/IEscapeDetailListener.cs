namespace KestromModule.Core;

/// One with a name in the log.
public interface IEscapeDetailListener : IEscapeListener
{
    string EscapeListenerName { get; }
}
