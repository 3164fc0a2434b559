using KestromPlatform.Syndril;

namespace Fennoway.Tests.Game;

/// <summary>A saved game that is nothing but coins, and a player who always chooses the same side.</summary>
sealed class Purse(ResolveDataConflictResult choice = ResolveDataConflictResult.Error) : DataConverterBase, IDataConflictResolver
{
    sealed class Coins(string count) : DataObjectBase
    {
        public override string ToJsonStr() => count;
    }

    public static int Count { get => SettingsStore.GetInt("coins"); set => SettingsStore.SetInt("coins", value); }
    public bool IsBroken { get; set; }

    public override string Key => "purse";
    public override bool IsReadyToSync => true;
    public bool IsReadyToResolve => true;

    public override DataObjectBase LoadFromClient(int index) => new Coins($"{Count}");
    public override DataObjectBase LoadFromJsonStr(string jsonStr) => new Coins(jsonStr);
    public override void ClearDataBeforeSaveToClient(Dictionary<string, DataObjectBase> serverDataObjects) => Count = 0;
    public override void SaveToClient(DataObjectBase data) => Count = IsBroken ? throw new IOException("No room") : int.Parse(data.ToJsonStr());

    public Task<ResolveDataConflictResult> Execute(
        string clientLastUpdatedAt, Dictionary<string, DataObjectBase> clientData, string? serverLastUpdatedAt, Dictionary<string, DataObjectBase> serverData) =>
        Task.FromResult(choice);

    /// <summary>From now on the game saves its coins there.</summary>
    public void Use()
    {
        SyndrilHelper.AddDataConverter(this);
        SyndrilHelper.SetDataConflictResolver(this);
    }
}
