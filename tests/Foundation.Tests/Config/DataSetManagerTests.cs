using KestromModule.DataSetManager;
using Pexmora;

namespace Fennoway.Tests.Foundation;

public sealed class DataSetManagerTests : IDisposable
{
    sealed record Player(string VID, bool IsOld = false) : IAppProfile
    {
        public string Prefix = "";
        public bool IsEnableCheat => false;
        public string CurrentVersion => "2";
        public string InstallVersion => IsOld ? "1" : "2";
        public void SetPrefix(string prefix) => Prefix = prefix;
    }

    readonly ConfigFolder files = new();

    public void Dispose() => files.Dispose();

    void Sets(string sets, bool isNewUserOnly = true, bool willUpdateUserGoMaster = false) => files.Write("datasetmanager", Json.Write(new
    {
        dataSets = sets.Split(' ').Select(set => set.Split(':')).Select(set => new { postfix = set[0], portion = int.Parse(set[1]), isLevelSet = set[0] != "TEXTS" }),
        isNewUserOnly,
        willUpdateUserGoMaster,
    }));

    static string PostfixOf(Player player)
    {
        AppProfile.Current = player;
        return DataSetManager.GetPostfix();
    }

    [Fact]
    public void Players_are_split_by_weight_and_stay_where_they_are()
    {
        Sets("MASTER:50 B:30 C:20");
        var counts = new Dictionary<string, int>();
        for (var i = 0; i < 300; i++)
        {
            files.Restart();
            var player = new Player($"device {i}");
            var postfix = PostfixOf(player);
            Assert.Equal("." + postfix, player.Prefix);
            counts[postfix] = counts.GetValueOrDefault(postfix) + 1;
        }
        Assert.InRange(counts["MASTER"], 120, 180);
        Assert.InRange(counts["B"], 60, 120);
        Assert.InRange(counts["C"], 30, 90);
    }

    [Fact]
    public void An_updated_player_keeps_the_former_set_through_every_call_and_restart()
    {
        Sets("MASTER:0 B:100 C:0", isNewUserOnly: false);
        Assert.Equal("B", PostfixOf(new Player("me")));

        Sets("MASTER:0 B:0 C:100", isNewUserOnly: false);
        for (var run = 0; run < 2; run++)
        {
            files.Restart();
            Assert.Equal("B", PostfixOf(new Player("me", IsOld: true)));
            Assert.Equal("B", DataSetManager.GetPostfix());
        }
    }

    [Fact]
    public void A_set_chosen_by_hand_wins_until_it_is_gone()
    {
        Sets("MASTER:100 B:0 TEXTS:0", willUpdateUserGoMaster: true);
        var player = new Player("me", IsOld: true);
        Assert.Equal("MASTER", PostfixOf(player));
        DataSetManager.ChangeToNextDataSet(onlyLevelSet: true);
        files.Restart();
        Assert.Equal("B", PostfixOf(player));
        DataSetManager.ChangeToNextDataSet(onlyLevelSet: true);
        Assert.Equal("MASTER", DataSetManager.ManualPostfix);

        DataSetManager.ManualPostfix = "B";
        Sets("MASTER:100");
        files.Restart();
        Assert.Equal("MASTER", PostfixOf(player));
    }

    [Theory]
    [InlineData("MASTER:0 B:0", "portions without a sum lead to the master set")]
    [InlineData("B:100", "without a master set the configuration does not count")]
    public void The_master_set_is_the_way_out(string sets, string because)
    {
        Sets(sets);
        Assert.True(PostfixOf(new Player("me")) == "MASTER", because);
    }
}
