namespace KestromModule.SceneBase;

/// A popup comes or goes.
public sealed class PopupEvent : Announcement<PopupEvent>;
