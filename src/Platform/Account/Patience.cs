namespace KestromPlatform.Thessil;

static class Patience
{
    /// <summary>Looks once a second whether it holds, so many times.</summary>
    public static async Task<bool> Wait(int seconds, Func<bool> holds)
    {
        for (var waited = 0; waited < seconds; waited++)
        {
            if (holds()) return true;
            await Frame.Delay(1000);
        }
        return false;
    }
}
