namespace KestromModule.TabSwiper;

// Going from one tab to another.
public abstract partial class TabSwiper
{
    Tween? move;
    /// <summary>The current tab is still on its way: a second press must not take its arrival away.</summary>
    bool isArriving;

    /// <summary>False when a newer move took its place.</summary>
    public Task<bool> GoToTab(TabType type, bool playAnim)
    {
        if (tabInfos.Find(info => info.tab.TabType == type) is { } found) return GoToTab(found.index, playAnim);
        Debugger.Error($"Tab of type {type} does not exist");
        return Task.FromResult(true);
    }

    public async Task<bool> GoToTab(int targetIndex, bool playAnim)
    {
        if (GetTabInfo(Math.Clamp(targetIndex, 0, ActiveTabCount)) is not { } target) return true;
        tokenSource?.Cancel();
        move?.Kill();
        var cancel = (tokenSource = new CancellationTokenSource()).Token;
        LoadTabInfo(target);
        AddIntermediateVisibleTabs(target);
        var isDifferent = target != currentTabInfo;
        if (isDifferent) UpdateButtons(target.index, playAnim);
        isArriving |= isDifferent;
        currentTabInfo = target;

        if (!playAnim) PlaceStrip(-target.position.X);
        else if (!await SwipeAsync(target, isDifferent, cancel)) return false;

        UnloadOthers(target);
        onDidGoToTab?.Invoke(target);
        if (!isArriving) return true;
        isArriving = false;
        return await target.tab.OnDidLoad();
    }

    protected virtual void OnAnimSwipe(bool isDifferentTab) { }

    async Task<bool> SwipeAsync(TabInfo target, bool isDifferent, CancellationToken cancel)
    {
        OnAnimSwipe(isDifferent);
        var from = tabParent.Anchored.X;
        var own = move = new Tween(easing, null, t => PlaceStrip(float.Lerp(from, -target.position.X, t)), tabParent);
        try
        {
            await Frame.Until(() => !own.IsRunning, cancel);
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    void PlaceStrip(float x) => tabParent.Anchored = tabParent.Anchored with { X = x };

    /// <summary>The tab at that place among those that are there now.</summary>
    TabInfo? GetTabInfo(int index) =>
        index < 0 || index >= ActiveTabCount ? null : tabInfos.Where(info => info.tab.Node.Active).ElementAtOrDefault(index);

    void LoadTabInfo(TabInfo info)
    {
        if (tempVisibleTabs.Add(info)) info.tab.OnWillLoad();
    }

    /// <summary>What is passed over is seen, too.</summary>
    void AddIntermediateVisibleTabs(TabInfo target)
    {
        if (currentTabInfo is not { } current) return;
        var (first, last) = (Math.Min(current.index, target.index), Math.Max(current.index, target.index));
        for (var i = first + 1; i < last; i++)
            if (GetTabInfo(i) is { } passed) LoadTabInfo(passed);
    }

    void UnloadOthers(TabInfo shown)
    {
        tempVisibleTabs.Remove(shown);
        foreach (var info in tempVisibleTabs) info.tab.OnDidUnload();
        tempVisibleTabs.Clear();
        tempVisibleTabs.Add(shown);
    }
}
