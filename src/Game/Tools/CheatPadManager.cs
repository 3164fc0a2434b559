using System.Diagnostics.CodeAnalysis;
using KestromModule.CheatPad;

/// <summary>The way to the developer's panel. There is one only where cheats are allowed.</summary>
public sealed class CheatPadManager : Singleton<CheatPadManager>
{
    ICheatPadInitializer? tempInitializer;

    public event Action<CheatPadObject>? onCreateCheatPadObject;

    public CheatPadObject? CheatPadObject { get; set; }
    public bool IsActive => CheatPadObject is { IsActive: true };

    /// <summary>Brings the first tabs.</summary>
    public ICheatPadInitializer? Initializer
    {
        get => CheatPadObject != null ? CheatPadObject.Initializer : tempInitializer;
        set
        {
            tempInitializer = value;
            CheatPadObject?.Initializer = value;
        }
    }

    public bool HasCheatPad
    {
        get
        {
            if (CheatPadObject == null) Debugger.Warning("CheatPadObject is null");
            return CheatPadObject != null;
        }
    }

    /// <summary>Whether cheats are allowed is known when the platform has started, and may change.</summary>
    public static void CreateCheatPadManager() => Profile.OnCompleteSetUserLv += () =>
    {
        if (Profile.IsEnableCheat) Instance.DoCreateCheatPadManager();
    };

    public static void InitializeIfNotAutoInit() => Instance.DoCreateCheatPadManager();

    public void DoCreateCheatPadManager()
    {
        if (CheatPadObject != null) return;
        Log.Plain("<color=cyan>CreateCheatPadManager</color>");
        CheatPadObject = Resources.Build(nameof(CheatPadObject), Scene.Kept.Root)?.Get<CheatPadObject>();
        if (CheatPadObject == null) return;
        CheatPadObject.Initializer = tempInitializer;
        onCreateCheatPadObject?.Invoke(CheatPadObject);
    }

    /// <summary>Called at once where the panel is there already.</summary>
    public void RegisterOnCreateCheatPadObject(Action<CheatPadObject> callback)
    {
        if (CheatPadObject != null) callback(CheatPadObject);
        else onCreateCheatPadObject += callback;
    }

    public Node? AddCheatPadView(ICheatPadViewCreator creator, string? removeKey = null, bool isOn = true) =>
        HasCheatPad ? CheatPadObject!.AddCheatPadView(creator, removeKey, isOn) : null;

    public void RemoveCheatPadView(string? removeKey)
    {
        if (HasCheatPad) CheatPadObject!.RemoveCheatPadView(removeKey);
    }

    /// <summary>The first view of that kind among the tabs.</summary>
    public bool TryGetCheatPadObject<T>([NotNullWhen(true)] out T? view) where T : class
    {
        view = CheatPadObject?.CheatViewInfos.Select(info => info.view.Get<T>()).FirstOrDefault(found => found != null);
        return view != null;
    }

    public void OpenCheatPad()
    {
        if (HasCheatPad) CheatPadObject!.OnGestureAccepted();
    }

    public void CloseCheatPad()
    {
        if (HasCheatPad) CheatPadObject!.OnClickClose();
    }

    // Their older names.
    public void OnGestureAccepted() => OpenCheatPad();
    public void OnClickClose() => CloseCheatPad();

    /// <summary>Whether gestures open it.</summary>
    public void ActivateGestureDetector(bool isActive)
    {
        if (!HasCheatPad) return;
        foreach (var detector in CheatPadObject!.Node.AllBelow<BaseGestureDetector>(withInactive: true)) detector.Enabled = isActive;
    }
}
