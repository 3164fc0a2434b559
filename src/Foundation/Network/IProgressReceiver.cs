namespace KestromModule.Network;

public interface IProgressReceiver
{
    void ProgressDownload(float progress);
}
