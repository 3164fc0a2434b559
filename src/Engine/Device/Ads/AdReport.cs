namespace Fennoway.Engine;

public enum AdNews { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, ReceivedReward, Hidden }

/// <summary>What a network says about an advertisement. Code and reason tell why something failed.</summary>
public sealed record AdReport(AdNews News, AdInfo Ad, int Code = 0, string Reason = "");
