using System.Xml.Linq;
using KestromModule.PexoPool;
using KestromPlatform.Core;
using KestromPlatform.KelvarConfig;
using KestromPlatform.Store;
using Pexmora.Promotion;
using Tessaro;

namespace Fennoway.Game;

/// <summary>The first text of its kind takes a hundred times as long to read as the second, as the code for it has to be put together.
/// While the main thread builds the first page, other cores go through the kinds that it will meet, with nothing in them.</summary>
public static class Rehearsal
{
    /// <summary>In the order in which the start reads them.</summary>
    static readonly Type[] Settings =
    [
        typeof(PoolSetting), typeof(Dictionary<string, Dictionary<string, string>>), typeof(List<LocalizationStringInfo>),
        typeof(ConfigurationTable), typeof(Config), typeof(TobrinScriptable), typeof(Order), typeof(List<InterstitialZone>)
    ];

    public static void Begin()
    {
        Task.Run(static () => Array.ForEach(Settings, static kind => Json.Read("null", kind))).Forget();
        Task.Run(static () => XElement.Parse("<svg/>")).Forget();
        Task.Run(static () => LevelFile.Read("""{"level":{"tiles":[]}}""")).Forget();
    }
}
