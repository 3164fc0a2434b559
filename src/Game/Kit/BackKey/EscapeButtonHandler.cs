namespace KestromModule.Core;

/// <summary>Gives the back key to one receiver: the top of a pile with the page at its bottom and the open popups above.</summary>
public sealed class EscapeButtonHandler : SingletonComponent<EscapeButtonHandler>
{
    readonly List<IEscapeListener?> listeners = [];

    /// <summary>The bottom first.</summary>
    public IReadOnlyList<IEscapeListener?> Listeners => listeners;
    /// <summary>The back key is ignored while it is above 0.</summary>
    public int LockCount { get; private set; }
    public bool EnableLog { get; set; }
    public IEnumerable<string> GetListenerNames => listeners.Select(GetName);

    public int Count() => listeners.Count;
    public void Lock() => LockCount++;
    public void Unlock() => LockCount--;

    public void PushListener(IEscapeListener? handler)
    {
        listeners.Add(handler);
        Tell($"Push: {GetName(handler)}, {Current}");
    }

    public void PopListener()
    {
        if (listeners.Count == 0) return;
        var top = listeners[^1];
        listeners.RemoveAt(listeners.Count - 1);
        Tell($"Pop : {GetName(top)}, {Current}");
    }

    public void Insert(int i, IEscapeListener? handler)
    {
        if (i < 0 || i > listeners.Count)
        {
            Debugger.Assert(false, $"i 값이 바르지 않습니다. i:{i}, listener count: {listeners.Count}");
            return;
        }
        listeners.Insert(i, handler);
        Tell($"Insert {i} : {GetName(handler)}, {Current}");
    }

    public void Remove(int i)
    {
        if (i < 0 || i >= listeners.Count) return;
        var gone = listeners[i];
        listeners.RemoveAt(i);
        Tell($"Remove {i} : {GetName(gone)}, {Current}");
    }

    /// <summary>Takes out the entry of one that is leaving, wherever it stands.</summary>
    public void Remove(IEscapeListener handler)
    {
        var at = listeners.LastIndexOf(handler);
        if (at == listeners.Count - 1) PopListener();
        else Remove(at);
    }

    public void ClearListeners()
    {
        listeners.Clear();
        Tell("Clear");
    }

    public static string GetName(IEscapeListener? listener) => listener switch
    {
        null => "null",
        IEscapeDetailListener detail => detail.EscapeListenerName,
        _ => "Anonymous",
    };

    protected override void EachFrame()
    {
        if (LockCount > 0 || listeners.Count == 0 || !Controls.WentUp("Escape")) return;
        var top = listeners[^1];
        if (top is null or Component { IsAlive: false })
            Debugger.Assert(false, "EscapeListener가 null입니다. 파괴된 것 같으니 체크해주세요.");
        else
            top.OnEscape();
    }

    string Current => $"Current: ({string.Join(", ", GetListenerNames)})";

    void Tell(string what)
    {
        if (EnableLog) Debugger.Verbose("EscapeButtonHandler >> " + what);
    }
}
