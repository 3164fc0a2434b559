using Pexmora;

namespace KestromPlatform.Corvin;

/// The teams. There are none yet, and so nobody has a name there.
public sealed class TeamDBController : Singleton<TeamDBController>
{
    public bool IsMyUserExist => !string.IsNullOrWhiteSpace(MyData.Name);
    public User MyData { get; } = new();
}
