/*
 * Gathers quick calls into one for the listeners. ThrottleInvoke stores the newest values and
 * starts DeliverAsync, or only shortens the countdown if one is running. At its end
 * CallEventAction, which the generic classes supply, reads the values as they are by then.
 * InvokeImmediately tells at once and does not stop a running countdown, whose listeners then hear
 * again.
 */
namespace KestromPlatform.Corvin;

/// <summary>Tells a burst of changes as one. The first change starts a short countdown, each further one shortens it.</summary>
public abstract class ThrottleAction(float duration)
{
    const float Haste = 0.8f;

    readonly float delayDuration = duration;
    double currDuration, lastTime;
    Task currentTask = Task.CompletedTask;

    protected abstract void CallEventAction();

    protected void ThrottleInvoke()
    {
        if (!currentTask.IsCompleted)
        {
            // Shortens what is left, not the full duration: 1 second becomes 0.8, then 0.64.
            if (currDuration > 0) currDuration *= Haste;
            return;
        }
        currentTask = DeliverAsync();
        currentTask.Forget();
    }

    async Task DeliverAsync()
    {
        await Throttle();
        CallEventAction();
    }

    /// <summary>In real time: game time may stand still.</summary>
    Task Throttle()
    {
        currDuration = delayDuration;
        lastTime = Clock.RealSeconds;
        return Frame.Until(IsOver);
    }

    bool IsOver()
    {
        // Takes off the time since the last look instead of comparing with a fixed end, because
        // ThrottleInvoke may change what is left in between.
        currDuration -= Clock.RealSeconds - lastTime;
        lastTime = Clock.RealSeconds;
        return currDuration <= 0;
    }
}

/// <summary>With one value, of which the listeners hear the latest.</summary>
public sealed class ThrottleAction<T>(float duration) : ThrottleAction(duration)
{
    event Action<T>? onEventAction;
    T data = default!;

    public void AddListener(Action<T> listener) => onEventAction += listener;
    public void RemoveListener(Action<T> listener) => onEventAction -= listener;

    public void ThrottleInvoke(T value)
    {
        // Stored even when a countdown is already running, which is how that one comes to deliver
        // the latest value.
        data = value;
        ThrottleInvoke();
    }

    public void InvokeImmediately(T value)
    {
        data = value;
        CallEventAction();
    }

    protected override void CallEventAction() => onEventAction?.Invoke(data);
}

/// <summary>With two values.</summary>
public sealed class ThrottleAction<T1, T2>(float duration) : ThrottleAction(duration)
{
    event Action<T1, T2>? onEventAction;
    T1 data1 = default!;
    T2 data2 = default!;

    public void AddListener(Action<T1, T2> listener) => onEventAction += listener;
    public void RemoveListener(Action<T1, T2> listener) => onEventAction -= listener;

    /// <summary>
    /// Both values are replaced in one go, so listeners hear a pair from one call and no mixture of
    /// two.
    /// </summary>
    public void ThrottleInvoke(T1 value1, T2 value2)
    {
        (data1, data2) = (value1, value2);
        ThrottleInvoke();
    }

    public void InvokeImmediately(T1 value1, T2 value2)
    {
        (data1, data2) = (value1, value2);
        CallEventAction();
    }

    protected override void CallEventAction() => onEventAction?.Invoke(data1, data2);
}
