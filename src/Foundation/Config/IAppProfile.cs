namespace Pexmora;

/// <summary>What the foundation and the puzzle read of the running app's profile.</summary>
public interface IAppProfile
{
    string VID { get; }
    bool IsEnableCheat { get; }
    string CurrentVersion { get; }
    string InstallVersion { get; }
    /// <summary>Joins the version that is reported to analytics.</summary>
    void SetPrefix(string prefix);
}
