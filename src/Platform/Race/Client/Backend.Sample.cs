/*
 * Holds one canned answer to GetRankings and turns it into a GetRankingsResult, so that a race on
 * offer can be looked at without a request. The text goes through the project's JsonConverter, the
 * one that Backend writes its questions with.
 */
using System.Text.Json;
using JsonConverter = KestromPlatform.KelvarConfig.JsonConverter;

namespace KestromPlatform.Ostrel;

// What the service answers, to look at without one.
public static partial class Backend
{
    /// <summary>
    /// Three limits make four tiers: 300, 600 and 900 go with the keys "1" to "4" of groupSizeInfo.
    /// No seasonNumber is given, so it stays 0 and rankingUniqueId comes out as "rush-1-0".
    /// </summary>
    const string SampleRankings = """
        {
          "result": "success", "reason": "",
          "rankings": [{
            "_id": "63f4a0c2d5b7e81f9a3c6d20", "rankingId": "rush-1", "rankingType": "rush",
            "rewardInfo": {
              "1": { "coin": 200, "infinite_heart 2h": 1 },
              "2": { "coin": 100, "infinite_heart 1h": 1 },
              "3": { "infinite_heart 30m": 1 }
            },
            "groupSizeInfo": { "1": 40, "2": 25, "3": 20, "4": 20 }, "tierClassificationInfo": [300, 600, 900],
            "tierGroupMap": { "1": "63f4a0c2d5b7e81f9a3c6d21" }, "tierGroupCapacityMap": { "1": 0 },
            "startTime": "2023-02-21T10:00:00.000Z", "endTime": "2023-03-28T00:00:00.000Z",
            "lastTimeToJoin": "2023-03-25T22:00:00.000Z", "lastTimeToCreateTable": "2023-03-25T20:00:00.000Z",
            "metaData": {}, "isAlive": true, "isJoinable": true,
            "dummyTime": 1, "scheduler": [{ "name": "setRushDummies", "tick": 50000 }, { "name": "updateRushDummies", "tick": 50000 }],
            "dummyStartScores": [2, 3, 3, 3, 5, 6, 6, 9, 12, 15], "dummyCounts": [10, 10, 10, 10],
            "dummyUpdateSteps": [2, 2, 2, 3, 3, 3, 4, 4, 4, 4],
            "dummyMaximumLevels": [], "dummyMinimumLevels": [], "miminumLevelToClaimReward": []
          }]
        }
        """;

    /// <summary>
    /// Gives null when the text can't be read, so callers check for it as they do with GetRankings.
    /// </summary>
    public static GetRankingsResult? FakeCallRestApiForGetRankings()
    {
        try
        {
            // Only a JsonException is turned into null; anything else thrown here reaches the
            // caller.
            return JsonConverter.Deserialize<GetRankingsResult>(SampleRankings);
        }
        catch (JsonException e)
        {
            Debugger.Error("FakeCallRestApiForGetRankings::fail deserialize : " + e.Message);
            return null;
        }
    }
}
