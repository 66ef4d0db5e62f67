using System.Globalization;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>A row in the list of top players.</summary>
public sealed class HighScoreListItemModel(Profile profile)
{
    public Profile Profile { get; } = profile;

    public string? Name { get; init; } = profile.Name;

    /// <summary>The rank, such as "#7"; empty if it is not known.</summary>
    public string Rank { get; set; } = "";

    public long Score { get; set; }

    public int ProgressionLevel { get; init; }

    public bool IsVIP => Profile.IsMember;

    public bool IsMyAvatar { get; init; }

    /// <summary>The player's progress within his level, from 0 to 1.</summary>
    public float LevelProgressionFactor { get; init; }

    public static string RankText(int rank) => rank < 1 ? "" : $"#{rank}";

    /// <summary>Creates a row from the server's data. Returns null for a player without an avatar.</summary>
    public static HighScoreListItemModel? Of(HighScoreGraphData row, bool isMyAvatar, IReadOnlyList<ExperienceLevelData> levels)
    {
        if (row.Profile.Avatar is null || Managers.ProfileManager.ConvertAndAddProfile(row.Profile) is not { } profile)
            return null;

        var (level, score) = (row.ProgressionLevel, int.TryParse(row.Score, CultureInfo.InvariantCulture, out var parsed) ? parsed : 0);
        return new HighScoreListItemModel(profile)
        {
            Name = row.Profile.Name,
            Rank = RankText(row.Rank),
            Score = score,
            ProgressionLevel = level,
            IsMyAvatar = isMyAvatar,
            LevelProgressionFactor = level < 1 ? 0f : level >= levels.Count ? 1f : Progress(score, levels[level - 1].XPRequirement, levels[level].XPRequirement),
        };
    }

    /// <param name="own">The player.</param>
    /// <param name="experience">His level and his fame; null if they are not known.</param>
    /// <param name="score">The score to show; null shows all the fame that he has ever earned.</param>
    public static HighScoreListItemModel OfPlayer(Profile own, ExperienceData? experience, long? score = null) => new(own)
    {
        Score = score ?? experience?.Xp ?? 0,
        ProgressionLevel = experience?.Level ?? 0,
        IsMyAvatar = true,
        LevelProgressionFactor = experience is null ? 0f : Progress(score ?? experience.Xp, experience.CurrentLevelXpMin, experience.CurrentLevelXpMax),
    };

    /// <summary>Returns the progress within a level. The last level has no end, and a weekly score can be below the start.</summary>
    private static float Progress(long score, long start, long end) => end <= start ? 1f : Math.Clamp((float)(score - start) / (end - start), 0f, 1f);
}
