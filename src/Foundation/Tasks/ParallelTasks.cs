using System.Collections;

namespace Tasks;

/// <summary>All routines in turn, one step of one routine at a time. What is added while it runs is not run. Nothing uses it yet.</summary>
public class ParallelTasks : Tasks
{
    readonly List<NestedSteps> listOfStacks = [];

    public event Action? onComplete;

    public override IEnumerator GetEnumerator()
    {
        isRunning = true;
        listOfStacks.Clear();
        listOfStacks.AddRange(registeredEnumerators.Select(routine => new NestedSteps(routine)));
        registeredEnumerators.Clear();
        Log.Plain($"Parallel Tasks Started, number of tasks: {listOfStacks.Count}");
        while (listOfStacks.Count > 0)
            for (var i = 0; i < listOfStacks.Count;)
            {
                if (listOfStacks[i].IsEmpty)
                {
                    listOfStacks.RemoveAt(i);
                    continue;
                }
                listOfStacks[i++].Step();
                yield return null;
            }
        Log.Plain("All Parallel Tasks Ended");
        isRunning = false;
        onComplete?.Invoke();
    }
}
