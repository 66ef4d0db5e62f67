using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The state of the game, sent to a player who has just joined. Values that do not apply to the current phase are null.</summary>
public sealed record DressUpInitPayload : SocketPayload
{
    public int CurrentRound { get; init; }

    public int RoundsPerGame { get; init; }

    public int TimeToDressUpInSeconds { get; init; }

    public int TimeToRateInSeconds { get; init; }

    /// <summary>The time until the next phase, in milliseconds.</summary>
    public int RemainingTimeToNextPhase { get; init; }

    public string? Theme { get; init; }

    /// <summary>The name of a <see cref="GameState"/>.</summary>
    public string? State { get; init; }

    public List<PlayerGameScore>? PlayerScores { get; init; }

    public int GameEndStateDurationSeconds { get; init; }

    public ItemPayload[]? Items { get; init; }

    public List<DressUpRevealPlayerPayload>? AllPlayerOutfits { get; init; }

    /// <summary>The profile ids of players who joined too late to be rated.</summary>
    public List<string>? LatePlayers { get; init; }

    /// <summary>The fame that a player earns for rating all others.</summary>
    public int EstimatedRatingBonus { get; init; }

    public int DefaultRatingValue { get; init; }
}
