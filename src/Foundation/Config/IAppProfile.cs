namespace Pexmora;

/// What the foundation and the puzzle read of the running app's profile.
public interface IAppProfile
{
    string VID { get; }
    bool IsEnableCheat { get; }
    string CurrentVersion { get; }
    string InstallVersion { get; }
    /// Joins the version that is reported to analytics.
    void SetPrefix(string prefix);
}
