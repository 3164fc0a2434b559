using KestromModule.PexoPool;
using Pages;
using Tessaro.LevelEditor;

namespace Fennoway.Game;

/// <summary>The two scenes: one that starts the game, one in which it is played.</summary>
public static class Scenes
{
    public const string Boot = "Boot";
    public const string Play = "Play";
    /// <summary>Popups count from -5000 upwards, and everything without a canvas lies at 0, above them.</summary>
    const int BehindPopups = -10000;

    static readonly string[] Pages = [nameof(MainPage), nameof(PlayPage), nameof(EditPage)];

    public static void Register()
    {
        Scene.Register(Boot, () => Ground(Boot).Holds(BootScene.Build()));
        Scene.Register(Play, BuildPlay);
    }

    /// <summary>What outlives every scene.</summary>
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

    /// <summary>Each page is built by the template of its name.</summary>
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
