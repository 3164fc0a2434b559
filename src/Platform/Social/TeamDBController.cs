using Pexmora;

namespace KestromPlatform.Corvin;

/// The teams. There are none yet: the player has a name, and nobody else hears of it.
public sealed class TeamDBController : Singleton<TeamDBController>
{
    Corvin? corvin;

    public bool Initialized => corvin != null;
    public bool IsMyUserExist => !string.IsNullOrWhiteSpace(MyData.Name);
    public User MyData => new() { Name = corvin?.MyUserName ?? "" };

    public void Initialize(Corvin own) => corvin ??= own;

    public Task ChangeNameAsync(string userName)
    {
        corvin?.MyUserName = userName;
        return Task.CompletedTask;
    }
}
