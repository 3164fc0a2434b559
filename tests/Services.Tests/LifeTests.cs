using System.Net.Sockets;
using KestromModule.TimeUtility;
using Microsoft.Data.Sqlite;

namespace Fennoway.Tests.Services;

public sealed class LifeTests : IDisposable
{
    readonly RunningServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Started_again_they_know_what_they_knew_at_the_same_address()
    {
        var me = services.AddPlayer();
        me.Ask("/commondb/Update", """{"intDataMap":{"a":1}}""");
        using var chat = me.Chat();
        services.Stop();
        Assert.Throws<HttpRequestException>(() => me.Ask("/commondb/Read"));
        services.StartAgain();
        Assert.Equal(1, me.Ask("/commondb/Read").GetProperty("common").GetProperty("intDataMap").GetProperty("a").GetInt32());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(16 * 1024)]
    public void With_a_damaged_file_they_begin_anew_and_take_the_player_in_again(int where)
    {
        var me = services.AddPlayer();
        services.Stop();
        using (var file = File.OpenWrite(Path.Combine(services.Folder, "services.db")))
        {
            file.Position = where;
            file.Write(new byte[16 * 1024]);
        }
        services.StartAgain();
        Assert.Equal("success", me.Ask("/thessil/Login", $$"""{"userId":"{{me.Id}}","password":"{{me.Password}}"}""").Text("result"));
        Assert.True(services.Failures.TryDequeue(out _));
    }

    [Fact]
    public void A_file_of_newer_services_stays_as_it_is()
    {
        services.Stop();
        var path = Path.Combine(services.Folder, "services.db");
        using (var file = new SqliteConnection($"Data Source={path};Pooling=False"))
        {
            file.Open();
            using var mark = file.CreateCommand();
            mark.CommandText = "PRAGMA user_version = 1000";
            mark.ExecuteNonQuery();
        }
        var before = File.ReadAllBytes(path);
        services.StartAgain();
        // The door may close while somebody steps in. Then the client fails with the bare error of its socket.
        Assert.True(Record.Exception(services.AddPlayer) is HttpRequestException or SocketException);
        services.Stop();
        Assert.True(services.Failures.TryDequeue(out var failure));
        Assert.Equal($"{path} was written by a newer version of the services", $"{failure}");
        Assert.Equal(before, File.ReadAllBytes(path));
    }

    [Fact]
    public void The_games_clock_goes_by_theirs()
    {
        services.Now = new(2027, 3, 1, 12, 0, 0, TimeSpan.Zero);
        using var game = new TestHost(services: services);
        game.Meanwhile(() => ServerTime.Instance.IsValidServerTime);
        game.Step(3600);
        Assert.Equal(new(2027, 3, 1, 13, 0, 0), ClientTime.GetClientTime(), TimeSpan.FromSeconds(2));
        Assert.Equal(new(2027, 3, 1, 13, 0, 0), services.Now.UtcDateTime, TimeSpan.FromSeconds(2));
    }
}
