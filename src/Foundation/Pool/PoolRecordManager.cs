using System.Globalization;
using KestromPlatform.Diagnostics;

namespace KestromModule.PexoPool;

/// <summary>The files of the recorders, numbered through each day and never overwritten.</summary>
public static class PoolRecordManager
{
    public const string SummaryPrefix = "pool_warmup_info";

    public static string GetPath(string prefix, int index)
    {
        var day = Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        return $"{DataFolder.Path}/{prefix}_{day}{(index > 0 ? $"_{index}" : "")}.csv";
    }

    static int FirstFreeIndex(string prefix)
    {
        var index = 0;
        while (File.Exists(GetPath(prefix, index))) index++;
        return index;
    }

    public static void WriteRecord(string prefix, string content, bool openFinderEditorOnly = true) =>
        File.WriteAllText(GetPath(prefix, FirstFreeIndex(prefix)), content);

    public static void WriteSummary(List<WarmUpInfo> infos) => WriteRecord(SummaryPrefix, Json.Write(infos, indented: true));

    /// <summary>The last one of today.</summary>
    public static List<WarmUpInfo> ReadLatestSummary()
    {
        var index = FirstFreeIndex(SummaryPrefix) - 1;
        Debugger.Assert(index >= 0, "생성된 프로파일이 하나도 없습니다. 레코더를 먼저 실행해주세요.");
        return index < 0 ? [] : Json.Read<List<WarmUpInfo>>(File.ReadAllText(GetPath(SummaryPrefix, index))) ?? [];
    }

    public static void ApplyLatestWarmUpInfo() => Pool.SetWarmUpInfosEditorOnly(ReadLatestSummary());

    /// <summary>For the authoring tool.</summary>
    public static void OpenRecordSavedFolder() { }
}
