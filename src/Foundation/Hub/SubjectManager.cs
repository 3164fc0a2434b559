using KestromPlatform.Diagnostics;

namespace KestromModule.Wendrow;

/// <summary>Who listens to which events. A publisher asks for the listeners of one interface and calls them itself.</summary>
public sealed class SubjectManager : ISubjectManager
{
    readonly Dictionary<Type, IListeners> subjects = [];

    /// <summary>Live: later subscriptions show in it.</summary>
    public IEnumerable<T> GetSubject<T>() where T : ISubjectEvent
    {
        if (!subjects.TryGetValue(typeof(T), out var known)) return [];
        var listeners = (Listeners<T>)known;
        if (listeners.Contains(default!)) RemoveNull(listeners);
        return listeners;
    }

    static void RemoveNull<T>(Listeners<T> listeners) where T : ISubjectEvent
    {
        Debugger.Assert(false, $"listener 중 제거되지 않은 이벤트가 null이 되었습니다. 타입 {typeof(T).FullName}의 이벤트를 등록/해제하는 곳을 확인해주세요.");
        listeners.Remove(default!);
    }

    public void SubscribeSubjectSpecific<T>(T eventHandler) where T : ISubjectEvent
    {
        if (typeof(T) == typeof(ISubjectEvent)) return;
        if (!subjects.TryGetValue(typeof(T), out var listeners)) subjects[typeof(T)] = listeners = new Listeners<T>();
        listeners.Add(eventHandler);
    }

    public void UnsubscribeSubjectSpecific<T>(T eventHandler) where T : ISubjectEvent
    {
        if (subjects.TryGetValue(typeof(T), out var listeners)) listeners.Remove(eventHandler);
    }

    /// <summary>Under every event interface that its class implements.</summary>
    public void SubscribeSubjects(ISubjectEvent eventHandler)
    {
        foreach (var type in EventsOf(eventHandler))
        {
            if (!subjects.TryGetValue(type, out var listeners))
                subjects[type] = listeners = (IListeners)Activator.CreateInstance(typeof(Listeners<>).MakeGenericType(type))!;
            listeners.Add(eventHandler);
        }
    }

    public void UnsubscribeSubjects(ISubjectEvent eventHandler)
    {
        foreach (var type in EventsOf(eventHandler))
            if (subjects.TryGetValue(type, out var listeners)) listeners.Remove(eventHandler);
    }

    static IEnumerable<Type> EventsOf(ISubjectEvent listener) =>
        listener.GetType().GetInterfaces().Where(type => type != typeof(ISubjectEvent) && type.IsAssignableTo(typeof(ISubjectEvent)));
}
