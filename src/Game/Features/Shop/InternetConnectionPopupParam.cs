namespace Popups;

/// What was tried without a connection: buying, or something else.
public sealed record InternetConnectionPopupParam(bool fromStoreSystem);
