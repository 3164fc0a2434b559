/*
 * Sorts the reason texts of failed uploads by exact comparison: case and the trailing blank of one
 * text count, and null or any unlisted text becomes Unknown.
 */
namespace KestromPlatform.Syndril;

public static class Constants
{
    /// <summary>What the service means by its words.</summary>
    public static UploadFailReason ReasonStrToUploadFailReason(string? reason) => reason switch
    {
        "Unauthorized device" => UploadFailReason.SessionExpired,
        "Error occured in update server data " => UploadFailReason.ServerUpdateFail,
        "Invalid input" => UploadFailReason.NeedUpdateClient,
        "Error occured in update data" => UploadFailReason.NeedHelpContact,
        _ => UploadFailReason.Unknown,
    };
}
