/*
 * Checks where the player's own row is placed among the leaders the backend returns, using the
 * wallet's balance as the player's score.
 */
using Newtonsoft.Json.Linq;
using Vyx2.Quests.Seasons;
using Zephra.Shops;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Quests;

public sealed class SeasonLeaderboardTests : FlowFixture
{
    /// <summary>
    /// A player already listed appears once. On a tie at 250 both rows are #2 and the own one comes
    /// first. A balance of 200 between 300 and 100 takes #2 and pushes the next row to #3. A score
    /// that is no number, such as the question mark, is shown as 0, so a balance of 0 ties with it.
    /// </summary>
    [Theory]
    [InlineData("1 a 300, 2 me 250, 3 b 200, 4 c 100", 250, "#1 300, #2 250 me, #3 200, #4 100")]
    [InlineData("1 a 300, 2 b 250, 3 c 100", 250, "#1 300, #2 250 me, #2 250, #3 100")]
    [InlineData("1 a 300, 2 b 100", 200, "#1 300, #2 200 me, #3 100")]
    [InlineData("1 a 300, 2 b ?", 0, "#1 300, #2 0 me, #2 0")]
    public void The_own_row_stands_where_the_own_balance_ranks(string ranking, int balance, string expected)
    {
        Environments.Discover("edgehighscores");
        Assets.Assets[SeasonalCurrencyEventConfig.Address] = new SeasonalCurrencyEventConfig { CurrencyName = "wool" };
        DataModels.Get<Wallet>().SetAmount("wool", balance);
        var entries = ranking.Split(", ").Select(entry => entry.Split(' ')).Select(entry => new JObject
        {
            ["rank"] = int.Parse(entry[0]),
            ["entityId"] = entry[1],
            ["score"] = entry[2],
            ["profile"] = new JObject { ["id"] = entry[1], ["name"] = entry[1], ["avatar"] = new JObject { ["face"] = "face", ["full"] = "full" } },
        });
        Servers.Answer(200, new JObject { ["data"] = new JObject { ["topUsers"] = new JArray(entries) } }.ToString());

        using var model = new SeasonalLeaderboardViewModel();
        RunFrames(3);

        Assert.Equal(expected, string.Join(", ", model.HighscoreList.Select(row => $"{row.RankData!.Rank} {row.RankData.Score}{(row.RankData.IsMyAvatar ? " me" : "")}")));
    }
}
