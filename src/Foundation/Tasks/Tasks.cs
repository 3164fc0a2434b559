using System.Collections;

namespace Tasks;

/// <summary>Routines that are run together; the task runner takes it as one routine.</summary>
public abstract class Tasks : IEnumerable
{
    public List<IEnumerator> registeredEnumerators { get; private set; } = [];
    public bool isRunning { get; protected set; }
    public int registeredTasks => registeredEnumerators.Count;

    public void Add(ITask task)
    {
        ArgumentNullException.ThrowIfNull(task);
        Add(new EnumerableTask(task));
    }

    public void Add(IEnumerable routines)
    {
        ArgumentNullException.ThrowIfNull(routines);
        if (routines is Tasks { registeredTasks: 0 }) Log.Error("Avoid to Register zero size tasks");
        registeredEnumerators.Add(routines.GetEnumerator());
    }

    public void Add(IEnumerator routine)
    {
        ArgumentNullException.ThrowIfNull(routine);
        registeredEnumerators.Add(routine);
    }

    public abstract IEnumerator GetEnumerator();
}
