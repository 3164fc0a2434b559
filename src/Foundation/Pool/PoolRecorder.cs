using System.Globalization;
using KestromPlatform.Diagnostics;

namespace KestromModule.PexoPool;

/// <summary>Keeps every change of every pool with its time.</summary>
public sealed class PoolRecorder : IPoolRecorder, IPoolEvent
{
    public readonly record struct Record(int activeCount, int inactiveCount, DateTime date);

    readonly OrderedDictionary<string, List<Record>> recordsDictionary = [];

    static void Add(List<Record> records, int active, int inactive) => records.Add(new Record(active, inactive, Clock.Now));

    public void OnInstantiate(string itemName, InstantiateReason reason)
    {
        if (!recordsDictionary.TryGetValue(itemName, out var records)) recordsDictionary[itemName] = records = [];
        var last = records.LastOrDefault();
        Add(records, last.activeCount, last.inactiveCount + 1);
    }

    public void OnGetItem(string itemName)
    {
        if (!recordsDictionary.TryGetValue(itemName, out var records))
        {
            Debugger.Assert(false, "item이 없습니다. " + itemName);
            return;
        }
        var last = records[^1];
        Debugger.Assert(last.inactiveCount > 0, "IsPrepared 상태의 아이템이 없습니다! " + itemName);
        Add(records, last.activeCount + 1, last.inactiveCount - 1);
    }

    public void OnAbandon(string itemName)
    {
        if (recordsDictionary.TryGetValue(itemName, out var records))
            Add(records, records[^1].activeCount - 1, records[^1].inactiveCount + 1);
        else
            Add(recordsDictionary[itemName] = [], 0, -1);
    }

    public void OnClearPool()
    {
        foreach (var records in recordsDictionary.Values) Add(records, 0, 0);
    }

    public void OnBeforeClearPool() { }

    /// <summary>Writes the time series, and as warm-up list the most copies each item ever had.</summary>
    public void WriteProfile()
    {
        var lines = recordsDictionary.SelectMany(item => item.Value.Select(record => (Name: item.Key, Record: record)))
            .OrderBy(line => line.Record.date).ToList();
        var text = "date,itemName,activeCount,inactiveCount\n" + string.Concat(lines.Select(line => string.Create(CultureInfo.InvariantCulture,
            $"{line.Record.date:hh:mm:ss},{line.Name},{line.Record.activeCount:D},{line.Record.inactiveCount:D}\n")));
        PoolRecordManager.WriteRecord("pool_deep_profile", text);
        PoolRecordManager.WriteSummary([.. lines.GroupBy(line => line.Name)
            .Select(item => new WarmUpInfo(item.Key, item.Max(line => line.Record.activeCount + line.Record.inactiveCount)))]);
    }
}
