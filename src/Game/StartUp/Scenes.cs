using KestromModule.Core;
using KestromModule.Ombrel;
using KestromModule.PexoPool;
using Pages;
using Tessaro.LevelEditor;

namespace Fennoway.Game;

/// The two scenes: one that starts the game, one in which it is played.
public static class Scenes
{
    public const string Boot = "Boot";
    public const string Play = "Play";
    /// Popups count from -5000 upwards, and everything without a canvas lies at 0, above them.
    const int BehindPopups = -10000;

    static readonly string[] Pages = [nameof(MainPage), nameof(PlayPage), nameof(EditPage)];

    public static void Register()
    {
        Scene.Register(Boot, () => Ground(Boot).Holds(BootScene.Build()));
        Scene.Register(Play, BuildPlay);
    }

    /// What outlives every scene.
    public static void BuildKept()
    {
        new Node(nameof(EscapeButtonHandler), Scene.Kept.Root).Add<EscapeButtonHandler>();
        ServerTimeManager.Initialize(new Node(nameof(ServerTimeManager), Scene.Kept.Root));
        new Node(nameof(AlarmManager), Scene.Kept.Root).Add<AlarmManager>();
        new Node(nameof(PoolManager), Scene.Kept.Root).Add<PoolManager>();
        Resources.Build(nameof(PopupCurtainManager), Scene.Kept.Root);
    }

    static Node Ground(string name)
    {
        var ground = new Node(name).Fill();
        ground.Add<Canvas>(canvas => canvas.Order = BehindPopups);
        return ground;
    }

    /// Each page is built by the template of its name.
    static Node BuildPlay()
    {
        var ground = Ground(Play);
        new Node("Light", ground).Add<DirectionalLightController>();
        var pages = new Node("Pages", ground).Fill();
        pages.Add<PageParent>();
        foreach (var name in Pages)
            if (Resources.Build(name, pages) is { } page) page.Name = name;
        if (!Define.IsEditorBuild) ground.Add<PageFirstChanger>();
        else
        {
            ground.Add<EditLevelIndicator>();
            ground.Add<EditPageInvoker>();
        }
        return ground;
    }
}
