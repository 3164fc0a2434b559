/*
 * Tells how a log-in's sync ended; NotAllowed means none was tried.
 */
namespace KestromPlatform.Syndril;

public enum SyncResult { Success = 0, Fail = 1, NotAllowed = 2 }
