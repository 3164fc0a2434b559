/*
 * Why the server refused an upload, as Constants reads its answer.
 */
namespace KestromPlatform.Syndril;

public enum UploadFailReason { SessionExpired = 0, ServerUpdateFail = 1, NeedUpdateClient = 2, NeedHelpContact = 3, Unknown = 4 }
