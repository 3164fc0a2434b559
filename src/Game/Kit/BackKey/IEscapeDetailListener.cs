namespace KestromModule.Core;

/// <summary>One with a name in the log.</summary>
public interface IEscapeDetailListener : IEscapeListener
{
    string EscapeListenerName { get; }
}
