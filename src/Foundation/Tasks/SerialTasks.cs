using System.Collections;

namespace Tasks;

/// <summary>One routine after the other. What is added while it runs comes last. Nothing uses it yet.</summary>
public class SerialTasks : Tasks
{
    public event Action? onComplete;

    public override IEnumerator GetEnumerator()
    {
        isRunning = true;
        Log.Plain($"Serialized Tasks Started, number of tasks: {registeredTasks}");
        while (registeredTasks > 0)
        {
            var steps = new NestedSteps(registeredEnumerators[0]);
            while (!steps.IsEmpty)
            {
                steps.Step();
                yield return null;
            }
            registeredEnumerators.RemoveAt(0);
        }
        isRunning = false;
        Log.Plain("All Serialized Tasks Ended");
        onComplete?.Invoke();
    }
}
