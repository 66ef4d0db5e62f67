using Vyx2.Assets;

namespace Vyx2.MiniGames;

/// <summary>The contest as its server has told it last.</summary>
public sealed class DressUpGameValue(IVYX2OnDemandLocalizationManager localizationManager)
{
    private const float Nothing = 0.01f;

    private (float Seconds, double From) reducedDressUpTime;
    private (float Seconds, double From) reducedRatingTime;

    public bool IsInitialized { get; set; }

    public GameState State { get; set; }

    /// <summary>As they were when the player came.</summary>
    public List<PlayerGameScore> PlayerScores { get; set; } = [];

    public int CurrentRound { get; set; }

    public int RoundsPerGame { get; set; }

    public int GameEndStateDurationSeconds { get; set; }

    public int TimeToRateInSeconds { get; set; }

    public int TimeToDressUpInSeconds { get; set; }

    /// <summary>Takes the key of a theme, and gives its text.</summary>
    public string? Theme
    {
        get;
        set => field = value is not null && localizationManager.TryGetValue(VYX2LocalizationSource.MultiplayerGames, value, out var text) ? text : value;
    }

    public Reward? RoundReward { get; set; }

    /// <summary>The best first.</summary>
    public IReadOnlyList<DressUpPlayerScorePayload> GameEndScores { get; set; } = [];

    public IReadOnlyList<DressUpScore> RoundScores { get; set; } = [];

    public DressUpShowOffPayload? ClothesShowOff { get; set; }

    public DressUpWardrobePayload? Wardrobe { get; set; }

    /// <summary>The profiles of those who came too late to be rated in this round.</summary>
    public List<string> LatePlayers { get; } = [];

    /// <summary>The fame for having rated all others.</summary>
    public int RateAllReward { get; set; }

    public int DefaultRatingValue { get; set; }

    public bool HasReducedDressUpTime => reducedDressUpTime.Seconds > Nothing;

    public bool HasReducedRatingTime => reducedRatingTime.Seconds > Nothing;

    /// <summary>Set for a player who comes while the others dress already. It then falls, also below zero.</summary>
    public float DressUpTimeRemainingSeconds
    {
        get => HasReducedDressUpTime ? Left(reducedDressUpTime) : TimeToDressUpInSeconds;
        set => reducedDressUpTime = (value, App.Clock.Time);
    }

    /// <inheritdoc cref="DressUpTimeRemainingSeconds"/>
    public float RatingTimeRemainingSeconds
    {
        get => HasReducedRatingTime ? Left(reducedRatingTime) : TimeToRateInSeconds;
        set => reducedRatingTime = (value, App.Clock.Time);
    }

    private static float Left((float Seconds, double From) time) => time.Seconds - (float)(App.Clock.Time - time.From);
}
