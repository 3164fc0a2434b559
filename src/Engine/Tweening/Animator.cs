namespace Fennoway.Engine;

/// <summary>Plays named states, one after another. Each has a clip: a sequence of tweens, whose calls are the clip's events.
/// The first state plays when the component is switched on.</summary>
public sealed class Animator : Component
{
    sealed record State(string Name, Func<Sequence> Clip, string? Then);

    readonly List<State> states = [];
    Sequence? playing;
    int? wanted;

    /// <summary>The name of the present state; none where there are no states or it is switched off.</summary>
    public string? Current { get; private set; }
    /// <summary>Seconds of the present clip, one round of it; 0 without one.</summary>
    public float ClipLength => Current == null || playing == null ? 0 : playing.Seconds;
    public bool IsPlaying => playing is { IsRunning: true };

    /// <summary>A number for a name, the same in every run.</summary>
    public static int Id(string name)
    {
        var hash = 2166136261u;
        foreach (var c in name) hash = (hash ^ c) * 16777619u;
        return (int)hash;
    }

    /// <summary>The clip is written anew each time it plays. After its end another state may follow.</summary>
    public Animator Has(string state, Func<Sequence> clip, string? then = null)
    {
        states.Add(new State(state, clip, then));
        return this;
    }

    /// <summary>A state in which nothing moves.</summary>
    public Animator Has(string state) => Has(state, () => new Sequence(Node));

    /// <summary>Goes to the state of that name, also if it is the present one. Switched off, it does so when it is on again.</summary>
    public void Play(string state) => Play(Id(state));

    public void Play(int state)
    {
        if (!IsRunning)
        {
            wanted = state;
            return;
        }
        wanted = null;
        if (states.Find(s => Id(s.Name) == state) is { } found) Go(found);
        else Log.Warning($"The animator of {Node.Name} has no state for {state}: it has {string.Join(", ", states.Select(s => s.Name))}");
    }

    protected internal override void WhenEnabled()
    {
        if (wanted is { } state) Play(state);
        else if (states.Count > 0) Go(states[0]);
    }

    protected internal override void WhenDisabled()
    {
        playing?.Kill();
        (playing, Current) = (null, null);
    }

    void Go(State state)
    {
        playing?.Kill();
        Current = state.Name;
        var clip = playing = state.Clip();
        if (state.Then is { } next) clip.OnComplete(() => { if (playing == clip) Play(next); });
    }
}
