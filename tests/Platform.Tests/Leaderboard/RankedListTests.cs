using KestromPlatform.Lumeth;
using KestromPlatform.Thessil;

namespace Fennoway.Tests.Platform;

/// <summary>What becomes of the entries that the service tells.</summary>
public sealed class RankedListTests : IDisposable
{
    readonly TestHost app = new();

    public RankedListTests() => ThessilHelper.Info = new ThessilHelper.LoginInfo { userId = "me" };

    public void Dispose() => app.Dispose();

    static LumethPlayerItemDataCollection Players(string entries) => new(Json.Read<PlayerItemData?[]>(entries));

    [Theory]
    [InlineData("""{ "teamInfo": { "teamId": "t1", "teamName": "Bolts", "metaData": { "badgeIndex": 7 } } }""", "t1", "Bolts", 7)]
    [InlineData("""{ "teamInfo": { "teamId": "t1", "metaData": { "badgeIndex": "7" } } }""", "t1", "", 7)]
    [InlineData("""{ "teamInfo": { "teamId": 12, "metaData": { "badgeIndex": 2.5 } } }""", "12", "", 2)]
    [InlineData("""{ "teamInfo": { "teamId": "t1", "metaData": { "badgeIndex": null } } }""", "t1", "", 0)]
    [InlineData("""{ "teamInfo": { "teamId": "t1", "metaData": { "badgeIndex": 1e99 } } }""", "t1", "", -1)]
    [InlineData("""{ "teamInfo": { "teamId": "t1", "metaData": {} } }""", "t1", "", -1)]
    [InlineData("""{ "teamInfo": { "teamId": null, "metaData": [] } }""", "", "", -1)]
    [InlineData("""{ "teamInfo": "none" }""", null, null, 0)]
    [InlineData("null", null, null, 0)]
    public void A_player_s_team_is_read_from_whatever_they_bring_along(string metaData, string? id, string? name, int badge)
    {
        var player = Players($$"""[{ "userId": "other", "metaData": {{metaData}} }]""").Datas!.Single();
        Assert.Equal((id, name, badge, !string.IsNullOrEmpty(id)), (player.TeamId, player.TeamName, player.TeamBadgeIndex, player.HasTeam));
    }

    [Fact]
    public void Ranks_follow_the_order_and_what_makes_no_sense_keeps_its_place()
    {
        var list = Players("""[{ "name": "Ada", "score1": 1 }, null, { "userId": "me", "name": "", "score1": 9 }, { "userId": "me", "name": "Me" }]""");
        Assert.Equal([(1, "Ada"), (2, "AnonymousPlayer"), (3, "AnonymousPlayer"), (4, "Me")], list.Select(player => (player.Rank, player.Name)));
        Assert.Equal(4, list.MyItemData!.Rank);
    }

    [Fact]
    public void Whoever_reads_a_list_while_a_new_one_comes_reads_it_to_its_end()
    {
        var list = Players("""[{ "userId": "me" }, { "userId": "other" }]""");
        var read = list.Datas!;
        list.Update([]);
        Assert.Equal((2, true, 0, false), (read.Count, list.HasData, list.Datas!.Count, list.HasRank));
        list.Update(null);
        Assert.Equal((false, 0), (list.HasData, list.Count()));
    }
}
