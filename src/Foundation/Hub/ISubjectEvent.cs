namespace KestromModule.Wendrow;

/// Marks an interface whose operations are events. A hub keeps the listeners of each such interface.
public interface ISubjectEvent;
