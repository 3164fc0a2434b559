using System.Collections;

namespace Tasks;

/// <summary>Steps one routine and everything it enters.</summary>
public sealed class SingleTask(IEnumerator? routine) : IEnumerable
{
    IEnumerator? _enumerator = routine;

    public event Action? onComplete;

    public IEnumerator GetEnumerator()
    {
        if (_enumerator != null)
        {
            var steps = new NestedSteps(_enumerator);
            while (!steps.IsEmpty)
            {
                steps.Step();
                yield return null;
            }
            _enumerator = null;
        }
        onComplete?.Invoke();
    }
}
