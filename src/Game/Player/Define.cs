namespace Fennoway.Game;

/// <summary>What kind of build this is, and which levels may be opened.</summary>
public static class Define
{
    sealed class State { public bool IsBuyTesting, IsEditorBuild; }

    public static bool IsStandAlone => false;
    /// <summary>The level editor runs, not the game.</summary>
    public static bool IsEditorBuild { get => Run.Get<State>().IsEditorBuild; set => Run.Get<State>().IsEditorBuild = value; }
    public static bool IsAndroid => Device.Info.Kind == DeviceKind.Android;
    public static bool IsIOS => Device.Info.Kind == DeviceKind.Ios;
    public static bool IsDeploy => true;
    /// <summary>The developer's cheats are switched on.</summary>
    public static bool IsTesting => Profile.IsEnableCheat;
    public static bool IsBuyTesting { get => Run.Get<State>().IsBuyTesting; set => Run.Get<State>().IsBuyTesting = value; }

    public static bool IsTestingInternal(bool isDeploy, bool isEnableCheat) => !isDeploy || isEnableCheat;

    public static bool CanOpenLevel(int levelIndex, int highestClearedLevelIndex) =>
        highestClearedLevelIndex >= levelIndex - 1 || IsTesting;

    public static bool CanOpenLevelInternal(int levelIndex, int highestClearedLevelIndex, bool isEditor, bool isDeploy, bool isEnableCheat) =>
        highestClearedLevelIndex >= levelIndex - 1 || IsTestingInternal(isDeploy, isEnableCheat);

    public static string EnterLevelLog(int level) => $"level{level}_enter";
    public static string EndLevelLog(int level) => $"level{level}_cleared";
    public static string EndTutorialLog(int level) => $"level{level}_tutorial_end";
}
