using System.Buffers.Binary;
using KestromModule.ConfigurationSystem;
using KestromModule.TimeUtility;
using KestromModule.TimeUtility.Implements;

namespace Fennoway.Tests.Foundation;

public sealed class ServerTimeTests : IDisposable
{
    static readonly DateTime Noon = new(2027, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    readonly TestHost host = new();
    readonly WebServer server = new();
    readonly List<ServerTimeState> states = [];

    public ServerTimeTests()
    {
        ServerTime.onServerTimeStateChangedHandler += states.Add;
        server.Answer("/api/time.php", "20270301120000");
        Configuration.Set("TimeServiceUrl", server.Url + "/api/time.php");
    }

    public void Dispose()
    {
        server.Dispose();
        host.Dispose();
    }

    [Fact]
    public void It_counts_on_from_the_servers_time_whatever_the_device_says()
    {
        var started = Clock.UtcNow;
        Assert.Equal((started, false), (ClientTime.GetClientTime(), ServerTime.Instance.IsValidServerTime));

        host.Meanwhile(() => ServerTime.Instance.IsValidServerTime);
        Clock.SetDate(Noon.AddYears(5));
        host.Step(90);

        Assert.Equal(Noon.AddSeconds(90), ClientTime.GetClientTime());
        Assert.Equal([ServerTimeState.Receiving, ServerTimeState.Valid], states);
    }

    [Fact]
    public void A_silent_source_is_asked_four_times_and_again_when_the_network_is_back()
    {
        server.Answer("/api/time.php", "closed", 503);
        Assert.False(ServerTime.Instance.IsValidServerTime);
        host.Meanwhile(() => states.Count == 5, step: 0.01);
        Assert.Equal([.. Enumerable.Repeat(ServerTimeState.Receiving, 4), ServerTimeState.Invalid], states);
        Assert.Equal(4, server.Calls.Count(call => call.Method == "GET"));

        states.Clear();
        server.Answer("/api/time.php", "20270301120000");
        Device.Info = Device.Info with { Reach = Reach.None };
        host.Step();
        Device.Info = Device.Info with { Reach = Reach.Wifi };
        host.Meanwhile(() => ServerTime.Instance.IsValidServerTime);

        Assert.Equal([ServerTimeState.Invalid, ServerTimeState.Receiving, ServerTimeState.Valid], states);
    }

    [Fact]
    public void Another_source_takes_over_with_the_jump_of_a_developers_build()
    {
        server.Answer("/now", $$"""{ "now": {{Noon.ToTimestamp()}}, "diff": 10000 }""");
        var clock = ServerTime.Instance;
        clock.SwitchToCustomAPI(server.Url + "/now");
        host.Meanwhile(() => clock.IsValidServerTime);
        ClientTime.JumpSec = 60;
        Assert.Equal(Noon, ClientTime.GetClientTime());

        clock.IsCheater = true;

        Assert.Equal([Noon.AddSeconds(70), Noon.AddSeconds(60), Noon],
            new[] { ClientTime.GetClientTime(), ClientTime.GetClientTime(ignoreServerJumpSec: true), clock.GetServerTime(withoutJump: true) });
    }

    [Theory]
    [InlineData(0xE9000000u, true, "2023-11-16 02:42:08.500")]
    [InlineData(0u, false, null)]
    public void A_public_time_server_is_asked_by_its_own_protocol(uint seconds, bool isSuccess, string? time)
    {
        using var server = new UdpServer(question =>
        {
            Assert.Equal((48, 0x1B), (question.Length, question[0]));
            var answer = new byte[48];
            BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), seconds);
            if (isSuccess) answer[44] = 0x80;
            return answer;
        });
        Configuration.Set("NtpHost", "127.0.0.1");
        Configuration.Set("NtpPort", server.Port);

        var answer = host.Receive(new GoogleNTPTimeGetter().GetTime());

        Assert.Equal(isSuccess, answer.isSuccess);
        if (time != null) Assert.Equal(time, answer.time.ToString("yyyy-MM-dd HH:mm:ss.fff"));
    }

    [Theory]
    [InlineData("23:59:59", "23:59:59")]
    [InlineData("1.00:00:00", "2 days")]
    [InlineData("00:00:00", "over")]
    public void The_rest_is_told_in_days_and_on_the_last_day_to_the_second(string rest, string text) =>
        Assert.Equal(text, TimeSpan.Parse(rest).ToRemainTimeText("{0} days", "over"));
}
