namespace KestromPlatform.Ostrel;

/// What every answer of the race service begins with. A refusal is an answer, too.
public abstract class Reply
{
    public string? result;
    public string? reason;

    public bool IsFailure() => result == "failure";
}
