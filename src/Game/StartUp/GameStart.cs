using KestromModule.Spindra.Generated;
using KestromPlatform.Lumeth.Template;

namespace Fennoway.Game;

public static class GameStart
{
    /// <summary>Starts the game on a host that has just been made, the window's and a test's alike: the five start-up moments, and the
    /// first scene between the last two. Without one the stage stays empty.</summary>
    public static void StartGame(this Host host, string? firstScene = Scenes.Boot)
    {
        RuntimeGeneratedInitializer.SubsystemRegistration();
        RuntimeGeneratedInitializer.AfterAssembliesLoaded();
        RuntimeGeneratedInitializer.BeforeSplashScreen();
        RuntimeGeneratedInitializer.BeforeSceneLoad();
        if (firstScene != null) Scene.Load(firstScene);
        RuntimeGeneratedInitializer.AfterSceneLoad();
    }

    /// <summary>Starts the level editor instead. It works on the levels in that folder; without one on those of the source tree, if the
    /// program runs in one, else on its own.</summary>
    public static void StartEditor(this Host host, string? assets = null)
    {
        Define.IsEditorBuild = LeaderboardDataHelper.IsInEditor = true;
        Resources.Folder = assets ?? SourceAssets() ?? Resources.Folder;
        host.StartGame(Scenes.Play);
    }

    static string? SourceAssets()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Fennoway.slnx"))) return Path.Combine(folder.FullName, "assets");
        return null;
    }
}
