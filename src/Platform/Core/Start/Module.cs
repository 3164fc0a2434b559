using KestromPlatform.Core;

namespace Pexmora;

/// <summary>The parts of the platform layer, started one after another in the order in which they were added.</summary>
public static class Module
{
    const float LongTask = 0.1f;

    sealed class State { public readonly List<IModuleContext> Contexts = []; }

    static List<IModuleContext> moduleContexts => Run.Get<State>().Contexts;

    public static void AddModuleContext(IModuleContext context) => moduleContexts.Add(context);

    /// <summary>One that fails ends the start; those after it stay as they are.</summary>
    public static Task InitAsync(IProgress<float>? progress = null)
    {
        var modules = moduleContexts;
        if (modules.Count == 0) return AsyncUtility.RunActions("Module.InitAsync Empty", 1, Report, LongTask);
        return AsyncUtility.RunActions("Module.InitAsync", modules.Count, Start, LongTask);

        Task Start(int i)
        {
            Debugger.Verbose($"RunActions: Module.InitAsync: Called {i}: {modules[i].GetType().FullName}");
            modules[i].Initialize();
            return Report(i);
        }

        Task Report(int i)
        {
            progress?.Report((i + 1f) / Math.Max(modules.Count, 1));
            return Task.CompletedTask;
        }
    }
}
