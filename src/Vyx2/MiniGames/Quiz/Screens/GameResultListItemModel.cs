using System.Globalization;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>A row in the results of a game.</summary>
public sealed class GameResultListItemModel(PlayerGameScore score, Profile profile, int rank, bool isMyAvatar)
{
    public string Name => Profile.Name ?? "";

    /// <summary>The player's rank as text; a dash if he has no points.</summary>
    public string Rank { get; } = rank < 1 ? QuizConstants.StringDash : rank.ToString(CultureInfo.InvariantCulture);

    public int Score => score.Score;

    public Profile Profile => profile;

    public bool IsMyAvatar => isMyAvatar;
}
