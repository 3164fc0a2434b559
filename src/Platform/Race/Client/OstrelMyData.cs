using System.Text.Json;
using System.Text.Json.Serialization;
using KestromPlatform.Thessil;

namespace KestromPlatform.Ostrel;

/// <summary>What the device knows of a race that the player has joined. Points that the service has not heard of yet are kept here.</summary>
public sealed class OstrelMyData
{
    public string rankingUniqueId = "";
    [JsonConverter(typeof(LocalTime))]
    public DateTime localEndTime;
    public int score;
    /// <summary>What the service knows.</summary>
    public int lastSubmittedScore;
    /// <summary>0 until it is known.</summary>
    public int rank;
    public bool isAlive = true;
    public bool isJoinable = true;
    public Dictionary<string, JsonElement>? metaDatas = [];
    /// <summary>The service knows less than the device, and is told at the next start.</summary>
    internal bool isNeedSubmit;
    [JsonIgnore]
    public OstrelItemData? myItemData;

    public static OstrelMyData Create(RankingDocument rankingDoc)
    {
        var data = new OstrelMyData();
        data.UpdateWithRankingDocument(rankingDoc);
        return data;
    }

    public void UpdateWithRankingDocument(RankingDocument? rankingDoc)
    {
        Debugger.Assert(rankingDoc != null, "Ostrel :: OstrelMyData :: Join : rankingDoc is null !");
        if (rankingDoc != null) (rankingUniqueId, isAlive, isJoinable) = (rankingDoc.rankingUniqueId, rankingDoc.isAlive, rankingDoc.isJoinable);
    }

    /// <summary>Points were made that the service had not heard of then.</summary>
    public bool IsAheadOf(LeaderboardData standings) => standings.itemDatas.Exists(row => row.UserId == ThessilHelper.UserId && row.Score < score);

    public void UpdateWithLeaderboardData(LeaderboardData? leaderboardData)
    {
        Debugger.Assert(leaderboardData != null, "Ostrel :: OstrelMyData :: UpdateWithLeaderboardData : leaderboardData is null !");
        if (leaderboardData == null) return;
        localEndTime = leaderboardData.localEndTime;
        for (var i = 0; i < leaderboardData.itemDatas.Count; i++)
            if (leaderboardData.itemDatas[i] is { } row && row.UserId == ThessilHelper.UserId) Take(row, i + 1);
    }

    /// <summary>The service's score never takes points away: it may not have heard of them.</summary>
    void Take(OstrelItemData mine, int place)
    {
        isNeedSubmit = mine.Score < score;
        if (!isNeedSubmit) score = lastSubmittedScore = mine.Score;
        (rank, metaDatas, myItemData) = (place, mine.MetaData, mine);
    }

    public void AppendScore(int scoreDelta) => score += scoreDelta;
}
