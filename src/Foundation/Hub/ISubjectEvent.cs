namespace KestromModule.Wendrow;

/// <summary>Marks an interface whose operations are events. A hub keeps the listeners of each such interface.</summary>
public interface ISubjectEvent;
