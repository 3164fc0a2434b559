using KestromModule.Spindra.Generated;

namespace Fennoway.Game;

public static class GameStart
{
    /// Starts the game on a host that has just been made, the window's and a test's alike: the five start-up moments, and the
    /// first scene between the last two. Without one the stage stays empty.
    public static void StartGame(this Host host, string? firstScene = Scenes.Boot)
    {
        RuntimeGeneratedInitializer.SubsystemRegistration();
        RuntimeGeneratedInitializer.AfterAssembliesLoaded();
        RuntimeGeneratedInitializer.BeforeSplashScreen();
        RuntimeGeneratedInitializer.BeforeSceneLoad();
        if (firstScene != null) Scene.Load(firstScene);
        RuntimeGeneratedInitializer.AfterSceneLoad();
    }
}
