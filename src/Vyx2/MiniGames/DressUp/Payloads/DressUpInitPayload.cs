using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>How the contest stands for somebody who has just come. What it does not tell is null.</summary>
public sealed record DressUpInitPayload : SocketPayload
{
    public int CurrentRound { get; init; }

    public int RoundsPerGame { get; init; }

    public int TimeToDressUpInSeconds { get; init; }

    public int TimeToRateInSeconds { get; init; }

    /// <summary>In milliseconds.</summary>
    public int RemainingTimeToNextPhase { get; init; }

    public string? Theme { get; init; }

    /// <summary>The name of a <see cref="GameState"/>.</summary>
    public string? State { get; init; }

    public List<PlayerGameScore>? PlayerScores { get; init; }

    public int GameEndStateDurationSeconds { get; init; }

    public ItemPayload[]? Items { get; init; }

    public List<DressUpRevealPlayerPayload>? AllPlayerOutfits { get; init; }

    /// <summary>The profiles of those who came too late to be rated.</summary>
    public List<string>? LatePlayers { get; init; }

    /// <summary>The fame for having rated all others.</summary>
    public int EstimatedRatingBonus { get; init; }

    public int DefaultRatingValue { get; init; }
}
