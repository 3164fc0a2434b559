namespace KestromPlatform.Syndril;

/// <summary>Reads one kind of items out of the game, and writes it back.</summary>
public abstract class DataConverterBase
{
    const int Single = -1;

    public abstract string Key { get; }
    /// <summary>Whether the game's own items can be read and written now.</summary>
    public abstract bool IsReadyToSync { get; }

    public abstract DataObjectBase LoadFromClient(int index);
    /// <summary>Called for each kind before any item is written, also for one of which the server has none.</summary>
    public abstract void ClearDataBeforeSaveToClient(Dictionary<string, DataObjectBase> serverDataObjects);
    public abstract void SaveToClient(DataObjectBase data);
    public abstract DataObjectBase LoadFromJsonStr(string jsonStr);
    public virtual List<int> GetAllClientDataIndices() => [Single];

    public DataObjectBase LoadFromClientWithSetAdditionalInfo(int index) => Place(LoadFromClient(index), index);

    public DataObjectBase LoadFromJsonStrWithSetAdditionalInfo(string jsonStr, int index)
    {
        Debugger.Assert(!string.IsNullOrEmpty(jsonStr), "DataConverterBase.LoadFromJsonStrWithSetAdditionalInfo jsonStr instance is null or empty");
        return Place(LoadFromJsonStr(jsonStr), index);
    }

    DataObjectBase Place(DataObjectBase data, int index)
    {
        (data.Index, data.ConverterKey) = (index, Key);
        data.Key = index == Single ? Key : $"{Key}@{index}";
        return data;
    }
}
