namespace KestromModule.PexoPool;

/// <summary>Keeps how many copies of an item are out, with the most and the fewest so far.</summary>
public sealed class PoolSimpleRecorder : IPoolRecorder, IPoolEvent
{
    public sealed class Record
    {
        int count;

        public int Max { get; private set; }
        public int Min { get; private set; }
        public int Count
        {
            get => count;
            set
            {
                count = value;
                Max = Math.Max(Max, value);
                Min = Math.Min(Min, value);
            }
        }
    }

    readonly OrderedDictionary<string, Record> recordsDictionary = [];

    Record RecordOf(string itemName)
    {
        if (!recordsDictionary.TryGetValue(itemName, out var record)) recordsDictionary[itemName] = record = new Record();
        return record;
    }

    public void OnGetItem(string itemName) => RecordOf(itemName).Count++;
    public void OnAbandon(string itemName) => RecordOf(itemName).Count--;
    public void OnInstantiate(string itemName, InstantiateReason reason) { }
    public void OnClearPool() { }
    public void OnBeforeClearPool() { }

    public void WriteProfile()
    {
        var text = "itemName,minTotal,maxTotal\n"
            + string.Concat(recordsDictionary.Select(item => $"{item.Key},{item.Value.Min},{item.Value.Max}\n"));
        PoolRecordManager.WriteRecord("pool_simple_profile", text);
        PoolRecordManager.WriteSummary([.. recordsDictionary.Where(item => item.Value.Max > 0)
            .Select(item => new WarmUpInfo(item.Key, item.Value.Max))]);
    }
}
