namespace KestromPlatform.Lumeth.Template;

public interface ILeaderboardGroupButtonListener
{
    void OnClickGroupButton(GroupButton groupButton);
    void OnClickSubGroupButton(SubGroupButton subGroupButton);
}
