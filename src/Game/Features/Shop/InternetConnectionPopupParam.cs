namespace Popups;

/// <summary>What was tried without a connection: buying, or something else.</summary>
public sealed record InternetConnectionPopupParam(bool fromStoreSystem);
