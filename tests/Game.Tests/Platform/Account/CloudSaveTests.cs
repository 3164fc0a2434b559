using KestromPlatform.CommonDB;
using KestromPlatform.Syndril;
using KestromPlatform.Thessil;
using Choice = KestromPlatform.Syndril.ResolveDataConflictResult;

namespace Fennoway.Tests.Game;

/// <summary>One player with one account, on a phone and on a tablet.</summary>
public sealed class CloudSaveTests : IDisposable
{
    readonly RunningServices services = new();
    readonly PlayersDevice phone, tablet;

    public CloudSaveTests()
    {
        (phone, tablet) = (new PlayersDevice(services), new PlayersDevice(services));
        var account = services.AddPlayer();
        foreach (var device in new[] { phone, tablet })
            using (device.Start()) SettingsStore.SetString("THESSIL_LOGIN_INFO", Json.Write(new { userId = account.Id, password = account.Password }));
    }

    public void Dispose()
    {
        phone.Dispose();
        tablet.Dispose();
        services.Dispose();
    }

    static SyncResult Sync(TestHost game)
    {
        SyndrilHelper.UseAlwaysSync = true;
        return game.Receive(SyndrilHelper.SyncWithInitLoginResult(LoginResult.Success, LoginBridge.TYPE.NONE));
    }

    static void Save(PlayersDevice device, int coins)
    {
        using var game = device.LogIn();
        new Purse(Choice.SelectClient).Use();
        Purse.Count = coins;
        Assert.Equal((SyncResult.Success, SyncResult.Success), (Sync(game), Sync(game)));
    }

    [Theory]
    [InlineData(Choice.SelectServer, SyncResult.Success, 9)]
    [InlineData(Choice.SelectClient, SyncResult.Success, 5)]
    [InlineData(Choice.Error, SyncResult.Fail, 5)]
    public void What_the_other_device_has_saved_is_taken_over_if_the_game_chooses_it(Choice choice, SyncResult expected, int coins)
    {
        Save(phone, 5);
        Save(tablet, 9);
        using var game = phone.LogIn();
        new Purse(choice).Use();
        Assert.Equal((expected, coins, false), (Sync(game), Purse.Count, KestromModule.Core.ScreenLock.IsLock));
    }

    [Fact]
    public void A_saved_game_that_could_not_be_written_is_offered_again_and_does_not_overwrite_the_servers()
    {
        Save(phone, 5);
        Save(tablet, 9);
        using (var game = phone.LogIn())
        {
            new Purse(Choice.SelectServer) { IsBroken = true }.Use();
            Assert.Throws<IOException>(() => Sync(game));
            Assert.False(KestromModule.Core.ScreenLock.IsLock);
        }
        using var next = phone.LogIn();
        new Purse(Choice.SelectServer).Use();
        Assert.Equal((SyncResult.Success, 9), (Sync(next), Purse.Count));
    }

    [Fact]
    public void A_single_change_is_sent_and_an_old_device_is_told_so()
    {
        Save(phone, 5);
        using (var game = phone.LogIn())
        {
            new Purse().Use();
            Sync(game);
            Purse.Count = 6;
            var before = SyndrilHelper.LastUpdatedAt;
            SyndrilHelper.UploadClientData("purse", -1);
            game.Meanwhile(() => SyndrilHelper.LastUpdatedAt != before);
        }
        Save(tablet, 9);
        using var late = phone.LogIn();
        var told = new List<UploadFailReason>();
        SyndrilHelper.OnFailUploadData += told.Add;
        new Purse().Use();
        Sync(late);
        services.Answer("/syndril/UpdateData", """{"result":"failure","reason":"Unauthorized device"}""");
        SyndrilHelper.UploadClientData("purse", -1);
        late.Meanwhile(() => told.Count > 0);
        Assert.Equal([UploadFailReason.SessionExpired], told);
    }

    [Fact]
    public void Values_by_key_reach_the_server_and_what_did_not_arrive_goes_along_with_the_next_save()
    {
        using (var game = phone.LogIn())
        {
            game.Meanwhile(() => CommonDBPrefs.IsReady);
            Assert.Equal(7, CommonDBPrefs.GetInt("level", 7));
            CommonDBPrefs.SetInt("stars", 1);
            CommonDBPrefs.SetInt("stars", 2);
            services.Drop("/commondb/Update");
            CommonDBPrefs.Save();
            Assert.Empty(CommonDBPrefs.GetUpdateRequestFromDirty().intDataMap);
            game.Meanwhile(() => CommonDBPrefs.GetUpdateRequestFromDirty().intDataMap.Count > 0);
            CommonDBPrefs.SetString("name", "한글");
            CommonDBPrefs.Save();
            Common Kept() => game.Receive(KestromPlatform.CommonDB.Backend.Read(ThessilHelper.SessionKey))!.common!;
            game.Meanwhile(() => Kept().intDataMap!.ContainsKey("stars"));
            var kept = Kept();
            Assert.Equal((2, "한글", false), (kept.intDataMap!["stars"], kept.stringDataMap!["name"], kept.intDataMap.ContainsKey("level")));
            Assert.Empty(game.Failures);
        }
        using var next = phone.LogIn();
        Assert.Equal((2, "한글"), (CommonDBPrefs.DataSet.GetInt("stars", 0), CommonDBPrefs.DataSet.GetString("name", "")));
    }

    [Theory]
    [InlineData(Choice.SelectServer, 9)]
    [InlineData(Choice.SelectClient, 5)]
    [InlineData(Choice.Error, 5)]
    public void Values_by_key_follow_the_saved_game(Choice choice, int stars)
    {
        foreach (var (device, count) in new[] { (phone, 5), (tablet, 9) })
        {
            Save(device, count);
            using var game = device.LogIn();
            CommonDBPrefs.DataSet.SetInt("stars", count);
            CommonDBPrefs.Save();
            game.Meanwhile(() => StarsOnServer(game) == count);
        }
        using var last = phone.LogIn();
        new Purse(choice).Use();
        Sync(last);
        last.Meanwhile(() => CommonDBPrefs.IsReady);
        Assert.Equal((stars, choice == Choice.SelectClient ? 5 : 9), (CommonDBPrefs.GetInt("stars", 0), StarsOnServer(last)));
    }

    [Fact]
    public void Where_nothing_is_in_dispute_the_servers_values_count()
    {
        Save(phone, 5);
        using var game = phone.LogIn();
        new Purse().Use();
        game.Receive(KestromPlatform.CommonDB.Backend.Update(ThessilHelper.SessionKey, new UpdateRequest(new() { ["stars"] = 9 }, [], [])));
        Assert.Equal(SyncResult.Success, Sync(game));
        game.Meanwhile(() => CommonDBPrefs.IsReady);
        Assert.Equal(9, CommonDBPrefs.GetInt("stars", 0));
    }

    static int StarsOnServer(TestHost game) =>
        game.Receive(KestromPlatform.CommonDB.Backend.Read(ThessilHelper.SessionKey))!.common!.intDataMap!.GetValueOrDefault("stars");

    [Fact]
    public void Values_that_cannot_be_read_come_back_from_the_server()
    {
        using (var game = phone.LogIn())
        {
            // Else what the log-in sends may come after it.
            game.Meanwhile(() => CommonDBPrefs.IsReady);
            game.Receive(KestromPlatform.CommonDB.Backend.Update(ThessilHelper.SessionKey, new UpdateRequest(new() { ["stars"] = 9 }, [], [])));
            SettingsStore.SetString(CommonDBPrefs.SaveKey, """{"intData":{"sta""");
        }
        services.Drop("/commondb/Read");
        for (var start = 1; start <= 3; start++)
        {
            using var game = phone.LogIn();
            game.Meanwhile(() => CommonDBPrefs.IsReady);
            Assert.Equal((start == 1 ? 0 : 9, 9), (CommonDBPrefs.GetInt("stars", 0), StarsOnServer(game)));
        }
    }

    [Fact]
    public void What_is_saved_before_the_account_is_there_stays_marked()
    {
        services.Drop("/thessil/Login");
        using var game = phone.LogIn();
        CommonDBPrefs.DataSet.SetInt("stars", 1);
        CommonDBPrefs.Save();
        game.Steps(2);
        Assert.Equal(1, CommonDBPrefs.GetUpdateRequestFromDirty().intDataMap["stars"]);
    }
}
