namespace Fennoway.Tests.Services;

public sealed class AccountTests : IDisposable
{
    readonly RunningServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void A_session_ends_after_a_month()
    {
        var me = services.AddPlayer();
        Assert.Equal("", me.Refusal("/commondb/Read", ""));
        services.Now += TimeSpan.FromDays(31);
        Assert.Equal("Invalid authentication credentials", me.Refusal("/commondb/Read", ""));
    }
}
