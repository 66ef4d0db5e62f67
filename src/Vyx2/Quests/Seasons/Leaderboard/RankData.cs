using Zephra.Social;

namespace Vyx2.Quests.Seasons;

/// <summary>A row of the season's leaderboard.</summary>
public sealed class RankData(Profile profile, int score, bool isMyAvatar)
{
    public string Name { get; } = profile.Name ?? "";

    /// <summary>The rank as text, such as "#12". Empty until it is known.</summary>
    public string Rank { get; set; } = "";

    public int Score { get; } = score;

    public Profile Profile { get; } = profile;

    public bool IsVIP { get; } = profile.IsMember;

    public bool IsMyAvatar { get; } = isMyAvatar;

    public void SetRank(int rank) => Rank = "#" + FormattingUtility.GetFormattedNumber(rank);
}
