namespace KestromModule.SceneBase;

/// A page comes or goes.
public sealed class GameSceneEvent : Announcement<GameSceneEvent>;
