namespace KestromPlatform.Corvin;

/// <summary>Why a team could not do something.</summary>
public enum DBErrorCode
{
    None = 0,
    NotInitialized = 1,
    InvalidInput = 2,
    NotImplemented = 3,
    AlreadyExistUID = 4,
    NotExistChatID = 5,
    NotExistChatMessageID = 6,
    NoChatMessageProvided = 7,
    NotExistTeamID = 8,
    TeamIsFull = 9,
    NotExistUserID = 10,
    /// <summary>The team has to let the player in first.</summary>
    PendingJoinRequest = 11,
    AlreadyHasJoinedTeam = 12,
    ChatTypeMismatch = 13,
    AlreadySendHeart = 14,
    ReachMaxHeartSendCount = 15,
    NoAuthority = 16,
    NotExistMemberID = 17,
    UserNotJoinTeam = 18,
    LevelIsNotEnough = 19,
    NoInternetConnection = 20,
    NotAwaitingUser = 21,
    /// <summary>The chat did not take it.</summary>
    TransactionFail = 22,
    InappropriateParameter = 23,
    KickedMemberID = 24,
    ServerError = 25,
    UnknownError = 26,
}
