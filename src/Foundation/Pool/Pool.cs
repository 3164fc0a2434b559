using KestromPlatform.Diagnostics;

namespace KestromModule.PexoPool;

/// <summary>The way to the pool: copies of templates by name, taken and given back.</summary>
public static class Pool
{
    sealed class State { public ClearFlag ClearFlag; }

    public const string RecordModeToDeviceKey = "PexoPoolRecordModeToDevice";
    public const string RecordSimpleModeKey = "PexoPoolRecordSimpleMode";

    /// <summary>Guards the pool from clears that are not forced.</summary>
    public static ClearFlag clearFlag { get => Run.Get<State>().ClearFlag; set => Run.Get<State>().ClearFlag = value; }

    static PoolManager Manager => PoolManager.Instance;

    public static bool Contains(string itemName) => Manager.Contains(itemName);
    public static bool RegisterPool(string itemName) => Manager.CheckTemplate(itemName);
    public static bool RegisterPool(string itemName, Node? template) => Manager.RegisterPool(itemName, template);
    public static bool UnregisterPool(string itemName) => Manager.UnregisterPool(itemName);

    public static Node? GetItem(string itemName, Node? parent = null) => Manager.GetItem(itemName, parent);
    public static T? GetItem<T>(string itemName, Node? parent = null) where T : class => Manager.GetItem<T>(itemName, parent);
    /// <summary>The item named like its class.</summary>
    public static T? GetItem<T>(Node? parent = null) where T : class => Manager.GetItem<T>(typeof(T).Name, parent);
    public static Task<Node?> GetItemAsync(string itemName, Node? parent = null) => Manager.GetItemAsync(itemName, parent);
    public static Task<T?> GetItemAsync<T>(string itemName, Node? parent = null) where T : class => Manager.GetItemAsync<T>(itemName, parent);

    public static List<Node> GetUsingItems(string? itemName = null) => Manager.GetUsingItems(itemName);
    public static List<Node> GetUsingItems<T>(string? itemName = null) where T : class => Manager.GetUsingItems<T>(itemName);
    public static int GetPreparedItemCount(string itemName) => Manager.GetPreparedItemCount(itemName);

    /// <summary>Free again from the next frame on.</summary>
    public static void Abandon(Node item)
    {
        if (MarkerOf(item) is { } marker) Manager.Abandon(marker);
    }

    /// <summary>Free again at once.</summary>
    public static void AbandonImmediate(Node item)
    {
        if (MarkerOf(item) is { } marker) Manager.AbandonImmediate(marker);
    }

    static Recycler? MarkerOf(Node item)
    {
        if (item.Get<Recycler>() is { } marker) return marker;
        Debugger.Assert(false, item.Name + " is not 'PexoRecycler' item");
        return null;
    }

    public static bool IsOccupied(Node item)
    {
        if (item.Get<Recycler>() is { } marker) return marker.State == RECYCLE_STATE.OCCUPIED;
        Debugger.Assert(false, "Can't manage SceneObject - " + item.Name);
        return false;
    }

    public static void WarmUpItem(string itemName, int count) => Manager.WarmUpItem(itemName, count);
    public static Task WarmUpItemAsync(string itemName, int count, int targetFrameRate = -1, int delayFrame = 1) =>
        Manager.WarmUpItemAsync(itemName, count, targetFrameRate, delayFrame);
    public static Task WarmUpByRecordAsync(List<WarmUpInfo> infos, Action<int, int>? progress = null) =>
        Manager.WarmUpByRecordAsync(infos, progress, Frame.Rate);
    public static Task WarmUpByRecordAsync(List<WarmUpInfo> infos, Action<int, int>? progress, int targetFrameRate, int delayFrame) =>
        Manager.WarmUpByRecordAsync(infos, progress, targetFrameRate, delayFrame);
    public static List<WarmUpInfo> GetWarmUpInfosFromSetting() => Manager.PoolSetting.warmUpInfos;
    public static void SetWarmUpInfosEditorOnly(List<WarmUpInfo> infos) => Manager.SetWarmUpInfosEditorOnly(infos);

    public static void Clear(bool force = false, bool withoutWarmUpInfo = false)
    {
        if (force || clearFlag != ClearFlag.DontClear) Manager.Clear(withoutWarmUpInfo);
    }

    public static void ClearPool(bool force = false, bool withoutWarmUpInfo = false)
    {
        if (force || clearFlag != ClearFlag.DontClear) Manager.ClearPool(withoutWarmUpInfo);
    }

    public static IPoolRecorder? GetRecorder() => Manager.Recorder;
    public static void Subscribe(IPoolEvent listener) => Manager.SubjectManager.SubscribeSubjects(listener);
    public static void Unsubscribe(IPoolEvent listener) => Manager.SubjectManager.UnsubscribeSubjects(listener);
}
