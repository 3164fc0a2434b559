using System.Text.Json;

namespace Fennoway.Tests.Engine;

public class JsonTests
{
    enum Rank { Member, Leader }

    sealed record Answer(int Score, long Time, Rank Rank, Dictionary<int, Rank>? ByPlace = null);

    [Theory]
    [InlineData("""{ "score": 5, "time": 5000000000, "rank": 1 }""")]
    [InlineData("""{ "score": 5.0, "time": 5e9, "rank": "Leader" }""")]
    [InlineData("""{ "score": "5", "time": "5000000000.0", "rank": "leader" }""")]
    public void Servers_write_the_same_in_different_ways(string answer) => Assert.Equal(new Answer(5, 5_000_000_000, Rank.Leader), Json.Read<Answer>(answer));

    [Fact]
    public void Places_and_ranks_are_written_as_numbers()
    {
        var text = Json.Write(new Answer(1, 2, Rank.Leader, new() { [3] = Rank.Leader }));
        Assert.Equal("""{"Score":1,"Time":2,"Rank":1,"ByPlace":{"3":1}}""", text);
        Assert.Equal(Rank.Leader, Json.Read<Answer>(text)!.ByPlace![3]);
    }

    [Theory]
    [InlineData("5.5")]
    [InlineData("3000000000")]
    [InlineData("1e99")]
    [InlineData("\"many\"")]
    public void What_is_no_whole_number_is_refused(string number) => Assert.Throws<JsonException>(() => Json.Read<int>(number));
}
