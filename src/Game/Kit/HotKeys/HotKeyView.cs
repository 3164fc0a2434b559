using System.Text;

namespace KestromModule.HotKeyView;

/// <summary>Watches the keyboard, runs what is bound to it, and lists all bindings.</summary>
public sealed class HotKeyView : Component, IEscapeListener
{
    const int AbovePopups = 25000;

    Group canvasGroup = null!;
    Node curtain = null!;
    Label globalHotkeyText = null!, localHotkeyText = null!;
    readonly List<(object? Caller, HotKeyBinding Binding)> keyRegistries = [];
    Action? pendingAction;
    KeyCode pressedTriggerKey;

    public bool Disabled { get; set; }
    public IReadOnlyList<(object? Caller, HotKeyBinding Binding)> KeyRegistries => keyRegistries;

    public static Node Build()
    {
        var root = new Node().Fill();
        root.Add<Canvas>(canvas => canvas.Order = AbovePopups);
        root.Add<HotKeyView>(view =>
        {
            view.canvasGroup = root.Add<Group>();
            view.curtain = Kit.Cover(root, "Curtain", Color.Black.Fade(0.8f));
            view.curtain.Add<Button>().Clicked += view.OnClickAnywhere;
            view.curtain.Holds(
                view.globalHotkeyText = Kit.Text("", 28, Color.White, align: TextAlign.Left).At(40, 500, Side.Left),
                view.localHotkeyText = Kit.Text("", 28, Color.White, align: TextAlign.Left).At(40, 0, Side.Left));
        });
        return root;
    }

    protected override void WhenCreated() => HideImmediately();

    /// <summary>No caller: the method is static.</summary>
    public void AddKeyRegistry(object? caller, HotKeyBinding binding) => keyRegistries.Add((caller, binding));
    public void RemoveKeyRegistry(object caller) => keyRegistries.RemoveAll(registry => ReferenceEquals(registry.Caller, caller));
    public void RemoveAllKeyRegistries() => keyRegistries.Clear();

    protected override void EachFrame()
    {
        if (Disabled) return;
        if (Controls.AnyWentDown) CheckTriggeredHotkey();
        else if (pendingAction != null && (Controls.WentUp(pressedTriggerKey.Key()) || !Controls.AnyIsHeld)) InvokeCachedMethod();
    }

    void CheckTriggeredHotkey()
    {
        var triggered = keyRegistries.Where(registry => registry.Binding.IsTriggered).ToList();
        // A combination beats its last key alone.
        var most = triggered.Select(registry => registry.Binding.subKeyCodes.Length).DefaultIfEmpty().Max();
        (pendingAction, pressedTriggerKey) = (null, KeyCode.None);
        foreach (var (caller, binding) in triggered.Where(registry => registry.Binding.subKeyCodes.Length == most))
        {
            ColoredDebug.Log($"Triggered: {binding.method.Name} - {binding.comment}", DebugColor.Purple);
            pressedTriggerKey = binding.keyCode;
            pendingAction += () =>
            {
                ColoredDebug.Log("Invoke: " + binding.comment, DebugColor.Lime);
                binding.method.Invoke(caller, null);
            };
        }
        if (pendingAction != null && !keyRegistries.Exists(registry => registry.Binding.MayFollow)) InvokeCachedMethod();
    }

    void InvokeCachedMethod()
    {
        var action = pendingAction;
        (pendingAction, pressedTriggerKey) = (null, KeyCode.None);
        action?.Invoke();
    }

    public void OnClickAnywhere() => HideAsync().Forget();
    public void OnEscape() => HideAsync().Forget();

    public Task ShowAsync()
    {
        EscapeButtonHandler.Instance.Remove(this);
        EscapeButtonHandler.Instance.PushListener(this);
        curtain.Active = true;
        globalHotkeyText.Text = ListOf("### Global Hotkeys", isGlobal: true);
        localHotkeyText.Text = ListOf("### Hotkeys used by this Page or Popups", isGlobal: false);
        return FadeAsync(1, 0.15f);
    }

    public Task HideAsync()
    {
        EscapeButtonHandler.Instance.Remove(this);
        return FadeAsync(0, 0.075f);
    }

    public void HideImmediately()
    {
        Tween.Kill(this);
        canvasGroup.Alpha = 0;
        curtain.Active = false;
    }

    string ListOf(string title, bool isGlobal)
    {
        var list = new StringBuilder($"<b>{title}</b>\n");
        foreach (var (caller, binding) in keyRegistries)
            if (caller == null == isGlobal) list.Append(binding).Append('\n');
        return list.ToString();
    }

    /// <summary>The latest one wins.</summary>
    async Task FadeAsync(float alpha, float seconds)
    {
        Tween.Kill(this);
        await canvasGroup.FadeTo(alpha, seconds, Ease.Linear).Named(this).OnComplete(() => curtain.Active = alpha != 0);
    }
}
