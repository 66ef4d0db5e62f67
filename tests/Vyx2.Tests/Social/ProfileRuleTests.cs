/*
 * Checks the rules for what a profile and the ranking show: the choice and order of badges, the
 * filling of the level bar, and the player's own place. The ranking tests feed pages of made-up
 * rows to a Ranking until it is complete, either because the player's row has come or because the
 * first 500 are through.
 */
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Tests.Social;

public sealed class ProfileRuleTests : FlowFixture
{
    /// <summary>
    /// The first entry belongs to level 1, so level 2 runs from 100 to 300.
    /// </summary>
    private static readonly ExperienceLevelData[] Levels = [new() { XPRequirement = 0 }, new() { XPRequirement = 100 }, new() { XPRequirement = 300 }];

    /// <summary>
    /// The order is that of the models in the configuration, not that in which badges were earned.
    /// Of those that share the place "star" one remains, the earliest listed. Keys are matched by
    /// case, and unknown ones are left out.
    /// </summary>
    [Theory]
    [InlineData("Superstar_Bronze Superstar_Silver", "Superstar_Silver")]
    [InlineData("PlayedBeta Superstar_Gold Superstar_Diamond Xmas2024_Gingerbread Easter2025_Egg", "Easter2025_Egg Xmas2024_Gingerbread Superstar_Diamond PlayedBeta")]
    [InlineData("playedbeta 0 Unknown", "")]
    public void Badges_stand_in_their_order_with_only_the_highest_grade(string earned, string shown)
    {
        WriteContent("config/AchievementModelsProvider.json", """
            { "type": "AchievementModelsProvider", "fields": { "achievementModels": {
              "Easter2025_Egg": {}, "Xmas2024_Gingerbread": {}, "Superstar_Diamond": { "place": "star" }, "Superstar_Gold": { "place": "star" },
              "Superstar_Silver": { "place": "star" }, "Superstar_Bronze": { "place": "star" }, "PlayedBeta": {}
            } } }
            """);

        Assert.Equal(shown, string.Join(' ', AchievementPanel.BadgesOf(earned.Split(' ')).Select(badge => badge.Key)));
    }

    /// <summary>
    /// At level 2 a score of 150 gives (150 − 100) / (300 − 100) = 0.25, and 20 lies below the
    /// level's start and gives 0. Level 3 has no next threshold and counts as full; level 0 has no
    /// entry and counts as empty.
    /// </summary>
    [Theory]
    [InlineData(2, 150, 0.25f)]
    [InlineData(2, 20, 0f)]
    [InlineData(3, 5000, 1f)]
    [InlineData(0, 50, 0f)]
    public void A_fame_bar_stays_between_empty_and_full(int level, int score, float factor) =>
        Assert.Equal(factor, HighScoreListItemModel.Of(Row(1, level: level, score: score), isMyAvatar: false, Levels)!.LevelProgressionFactor);

    [Fact]
    public void The_own_place_counts_only_listed_rows()
    {
        var ranking = NewRanking();
        var page = Page(1);
        page[2].Profile.Avatar = null;

        ranking.AddPage(page);
        // Until the own row has come, the rank from the server fills in for it.
        Assert.Equal((false, null, "#700"), (ranking.IsComplete, ranking.OwnIndex, ranking.OwnRankText));

        ranking.AddPage([Row(20), Row(22, Player.Id)]);
        // The text takes the row's rank, 22, while the index counts from zero over the rows that
        // are listed; the row without an avatar is not among them.
        Assert.Equal((true, 19, "#22", 20), (ranking.IsComplete, ranking.OwnIndex, ranking.OwnRankText, ranking.Rows.Count));
    }

    [Fact]
    public void A_player_who_is_not_among_the_first_500_stands_last_without_a_rank()
    {
        var ranking = NewRanking();

        while (!ranking.IsComplete)
            ranking.AddPage(Page(ranking.NextPage));

        // The player's row is added behind the 500 others, and the server's rank of 700 is no
        // longer shown once the list is complete.
        Assert.Equal((501, 500, ""), (ranking.Rows.Count, ranking.OwnIndex, ranking.OwnRankText));
        Assert.Equal((Player, 1f), (ranking.Rows[^1].Profile, ranking.Rows[^1].LevelProgressionFactor));
    }

    private static List<HighScoreGraphData> Page(int number) => [.. Enumerable.Range((number - 1) * Ranking.PageSize + 1, Ranking.PageSize).Select(rank => Row(rank))];

    /// <summary>
    /// One id serves both the entry and its profile, so a row given the player's id is recognised
    /// as his own.
    /// </summary>
    private static HighScoreGraphData Row(int rank, string? id = null, int level = 1, int score = 10) => new()
    {
        EntityId = id ??= $"player{rank}",
        Rank = rank,
        Score = $"{score}",
        ProgressionLevel = level,
        Profile = new ProfileGraphData { Id = id, Name = id, Avatar = new AvatarGraphData() },
    };

    /// <summary>
    /// The player is at the highest level, where minimum and maximum are both 300; this empty span
    /// has to read as a full bar.
    /// </summary>
    private Ranking NewRanking() => new(
        TimeScope.WEEKLY, HighScoreListItemModel.OfPlayer(Player, new ExperienceData { Level = 3, Xp = 300, CurrentLevelXpMin = 300, CurrentLevelXpMax = 300 }), Levels)
    {
        RankFromServer = 700,
    };
}
