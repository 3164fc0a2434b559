using System.Numerics;
using KestromModule.CheatPad;
using KestromModule.CheatPadConsoleLogExtension;
using KestromModule.PexoConsent;
using KestromModule.TimeUtility;

namespace Fennoway.Game;

/// <summary>Gives the developer's tools what they need of this game. Where cheats are off, there are none.</summary>
sealed class DeveloperTools : ICheatPadInitializer
{
    public List<ICheatPadViewCreator> CheatPadViewCreators => [.. new DefaultCheatPadInitializer().CheatPadViewCreators, new ConsoleLogCheatCreator()];
    public Vector2 ReferenceScale => new(720);

    public static void Register()
    {
        CheatPadManager.Instance.Initializer = new DeveloperTools();
        CheatPadManager.Instance.onCreateCheatPadObject += pad => StartAsync(pad).Forget();
        CheatPadManager.CreateCheatPadManager();
        Profile.OnCompleteSetUserLv += FollowCheats;
    }

    /// <summary>Whether this is a tester is known only when the platform has started.</summary>
    static void FollowCheats()
    {
        ServerTime.Instance.IsCheater = Profile.IsEnableCheat;
        if (Profile.IsEnableCheat) Log.Least = LogKind.Plain;
    }

    static async Task StartAsync(CheatPadObject pad)
    {
        var (solver, header) = (new GameSolver(), new Match3SolverHeader());
        SolverManager.Instance.SheetHeader = PlayRecordManager.Instance.SheetHeader = header;
        SolverManager.Instance.SetSolverHandler(solver);
        PlayRecordManager.Instance.SetPlayRecordHandler(solver);
        await Frame.Until(() => PageManager.CurrentPage != null && !PageManager.IsChanging);
        EnvironmentArgumentHelper.AddHandler(new PexmoSolverEnvironmentArgumentHandler(header, solver, timeScale: 1));
        EnvironmentArgumentHelper.ActivateHandler();
        // Its tab comes after those that are needed more often.
        await Frame.Until(() => pad.IsActive);
        _ = PexoConsentBehaviour.Instance;
    }
}
