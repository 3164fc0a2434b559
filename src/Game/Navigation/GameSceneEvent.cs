namespace KestromModule.SceneBase;

/// <summary>A page comes or goes.</summary>
public sealed class GameSceneEvent : Announcement<GameSceneEvent>;
