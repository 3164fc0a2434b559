namespace KestromModule.Wendrow;

/// <summary>The hub that everyone shares. Nothing uses it yet.</summary>
public static class GlobalEvents
{
    static SubjectManager subjectManager => Run.Get<SubjectManager>();

    public static void AddEvent<T>(T listener) where T : ISubjectEvent => subjectManager.SubscribeSubjects(listener);
    public static void RemoveEvent<T>(T listener) where T : ISubjectEvent => subjectManager.UnsubscribeSubjects(listener);
    public static IEnumerable<T> Get<T>() where T : ISubjectEvent => subjectManager.GetSubject<T>();
}
