/*
 * Compares the seed files, from which rewards are paid, with the settings in config/Rewards, by
 * which the game announces them. Fields opens such a settings file, and the seeds for rewards and
 * bonuses are read once for all tests.
 */
using Newtonsoft.Json.Linq;

namespace EndToEnd.Content;

/// <summary>What the game promises is what the backend pays.</summary>
public sealed class RewardContentTests
{
    private static readonly JToken Rewards = Repository.ReadJson("seed/rewards.json");
    private static readonly JToken Bonuses = Repository.ReadJson("seed/bonuses.json");

    [Fact]
    public void The_amounts_that_are_told_ahead_are_those_of_the_seed()
    {
        var told = Fields("reward_config");

        Assert.Equal((int)Rewards["fameForSpending"]!["hard"]!, (int)told["fameRewardByDiamondShopping"]!);
        // Compares the sequences, so the levels in the settings must stand in the same order and
        // number as in the seed.
        Assert.Equal(Rewards["levelCoins"]!.Values<int>(), Fields("coin_rewards_per_level").Cast<JProperty>().Select(level => (int)level.Value));
        Assert.Equal((int)Bonuses["registering"]!["welcome_gift_collects"]!["soft"]!, (int)told["welcomeReward"]!);
        Assert.Equal((int)Bonuses["daily"]!["daily_gift_collects"]!["soft"]!, (int)told["dailyReward"]!);
    }

    [Fact]
    public void No_level_pays_back_more_than_a_tenth_of_what_leads_to_it()
    {
        var levels = Repository.ReadJson("seed/levels.json").Values<int>().ToArray();
        var coins = Rewards["levelCoins"]!.Values<int>().ToArray();

        // Skipping the first level shifts the index, so levels[level.Index] is the level before
        // level.Item. With thresholds 0, 100 and 250, index 1 pairs 250 with 100, and coins[1]
        // must lie between 1 and 15. Levels beyond the end of the coins use the last amount.
        Assert.All(levels.Skip(1).Index(), level => Assert.InRange(coins[Math.Min(level.Index, coins.Length - 1)], 1, (level.Item - levels[level.Index]) / 10));
    }

    [Fact]
    public void Every_reward_that_can_wait_has_a_row_in_the_reward_centre()
    {
        var bonuses = Bonuses.Cast<JProperty>().SelectMany(occasion => occasion.Value.Cast<JProperty>());
        var reactions = Rewards["rewards"]!.Cast<JProperty>().Where(reward => reward.Name.StartsWith("reaction_", StringComparison.Ordinal));

        // What remains are rewards without a row. Rows without such a reward are allowed.
        Assert.Empty(bonuses.Concat(reactions).Select(reward => reward.Name).Except(Fields("RewardCenterConfig")["itemElements"]!.Select(row => (string)row["type"]!)));
    }

    private static JToken Fields(string config) => Repository.ReadJson($"config/Rewards/{config}.json")["fields"]!;
}
