using KestromModule.ConfigurationSystem;
using KestromModule.Wendrow;
using Pexmora;
using KestromPlatform.Diagnostics;

namespace KestromModule.PexoPool;

/// <summary>Hands out copies of templates and takes them back for reuse. Free copies wait under its node, through every change of scene.</summary>
public sealed partial class PoolManager : SingletonComponent<PoolManager>
{
    readonly Dictionary<string, PoolInfo> poolInfos = [];
    readonly Queue<Recycler> prepareQueue = new();
    PoolSetting? poolSetting;

    public SubjectManager SubjectManager { get; } = new();
    public IPoolRecorder? Recorder { get; set; }
    public IReadOnlyDictionary<string, PoolInfo> PoolInfos => poolInfos;

    public PoolSetting PoolSetting
    {
        get
        {
            poolSetting ??= Resources.Json<PoolSetting>($"config/{PoolSetting.AssetName}.json");
            Debugger.Assert(poolSetting != null,
                $"{PoolSetting.AssetName} 에셋이 없습니다. KestromModule/PexoPool/ObjectPool Settings 메뉴에서 생성해주세요.");
            return poolSetting ?? new PoolSetting();
        }
    }

    void ApplyRecordMode()
    {
        Recorder = Configuration.Get(Pool.RecordSimpleModeKey, false) ? new PoolSimpleRecorder() : new PoolRecorder();
        SubjectManager.SubscribeSubjects((IPoolEvent)Recorder);
    }

    IEnumerable<IPoolEvent> Listeners => SubjectManager.GetSubject<IPoolEvent>();

    protected override void Init()
    {
        foreach (var name in PoolSetting.templates) CheckTemplate(Load(name));
        if (Configuration.Get(Pool.RecordModeToDeviceKey, false)) ApplyRecordMode();
    }

    static string KeyOf(string itemName) => itemName.ToLowerInvariant();

    public bool Contains(string itemName) => poolInfos.ContainsKey(KeyOf(itemName));
    public PoolInfo GetPool(string itemName) => poolInfos[KeyOf(itemName)];

    /// <summary>Finds the pool of a name, or registers the template of that name.</summary>
    public bool CheckTemplate(string itemName)
    {
        if (Contains(itemName)) return true;
        var path = PoolSetting.templatePath;
        var template = path.Length > 0 ? Load($"{path}/{itemName}") : null;
        template ??= Load(itemName);
        Debugger.Assert(template != null, itemName + " is not located");
        return CheckTemplate(template);
    }

    /// <summary>A template is called by its bare name, wherever it was found.</summary>
    static Node? Load(string path)
    {
        var template = Resources.Build(path);
        template?.Name = path[(path.LastIndexOf('/') + 1)..];
        return template;
    }

    public bool CheckTemplate(Node? template)
    {
        if (template == null) return false;
        var name = NameOf(template);
        if (template.Get<Recycler>() == null)
        {
            Debugger.Assert(false, name + " has not 'PexoRecycler'");
            return false;
        }
        poolInfos.TryAdd(KeyOf(name), new PoolInfo(this, name, template));
        return true;
    }

    public bool RegisterPool(string poolName) => CheckTemplate(poolName);

    public bool RegisterPool(string poolName, Node? template)
    {
        if (Contains(poolName))
        {
            Debugger.Verbose($"The object {poolName} is Already registered.");
            return false;
        }
        if (template == null)
        {
            Debugger.Assert(false, "Error : Registered template must NOT be null!!");
            return false;
        }
        template.GetOrAdd<Recycler>();
        poolInfos[KeyOf(poolName)] = new PoolInfo(this, poolName, template);
        return true;
    }

    /// <summary>Fails while copies are in use or kept ready; the pool then stays with them.</summary>
    public bool UnregisterPool(string poolName, bool withoutWarmUpInfo = false)
    {
        if (!Contains(poolName))
        {
            Debugger.Verbose($"The object {poolName} is Already unregistered.");
            return false;
        }
        return ClearPooledObjects(GetPool(poolName), withoutWarmUpInfo) && poolInfos.Remove(KeyOf(poolName));
    }

    /// <summary>Clears and forgets every pool of which nothing is left in use.</summary>
    public void Clear(bool withoutWarmUpInfo = false)
    {
        foreach (var listener in Listeners) listener.OnBeforeClearPool();
        foreach (var key in poolInfos.Keys.ToArray()) UnregisterPool(key, withoutWarmUpInfo);
        foreach (var listener in Listeners) listener.OnClearPool();
    }

    /// <summary>Clears the free copies of every pool; the pools stay.</summary>
    public void ClearPool(bool withoutWarmUpInfo = false)
    {
        foreach (var listener in Listeners) listener.OnBeforeClearPool();
        foreach (var pool in poolInfos.Values) ClearPooledObjects(pool, withoutWarmUpInfo);
        foreach (var listener in Listeners) listener.OnClearPool();
    }

    public static bool ClearPooledObjects(PoolInfo pool, bool withoutWarmUpInfo = false) =>
        withoutWarmUpInfo ? pool.ClearWithoutWarmUpInfo() : pool.Clear();

    /// <summary>For the authoring tool; the running game keeps what its settings say.</summary>
    public void SetWarmUpInfosEditorOnly(List<WarmUpInfo> infos) { }

    static string NameOf(Node template) => template.Name.Replace("(Clone)", "");
}
