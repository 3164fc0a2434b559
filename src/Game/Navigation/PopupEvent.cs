namespace KestromModule.SceneBase;

/// <summary>A popup comes or goes.</summary>
public sealed class PopupEvent : Announcement<PopupEvent>;
