namespace KestromPlatform.Corvin;

/// <summary>The last answer to an operation, for as long as it is fresh and the same is asked.</summary>
sealed class KeptAnswer<TQuestion, TAnswer>(string operation)
{
    TQuestion? question;
    TAnswer? answer;
    double expires;

    public bool TryGet(TQuestion asked, out TAnswer kept)
    {
        var remaining = expires - Clock.RealSeconds;
        kept = answer!;
        if (remaining <= 0 || !EqualityComparer<TQuestion>.Default.Equals(asked, question)) return false;
        Debugger.Verbose($"TeamDBController :: {operation} :: return cached results, Caching will expire after {(int)remaining} sec..");
        return true;
    }

    public void Keep(TQuestion asked, TAnswer given, TimeSpan fresh)
    {
        Debugger.Verbose($"TeamDBController :: {operation} :: update cache, Caching will expire after {fresh.Seconds} sec..");
        (question, answer, expires) = (asked, given, Clock.RealSeconds + fresh.TotalSeconds);
    }
}
