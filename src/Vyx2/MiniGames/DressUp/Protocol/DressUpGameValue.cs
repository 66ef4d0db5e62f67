using Vyx2.Assets;

namespace Vyx2.MiniGames;

/// <summary>The state of the game according to the last messages from the server.</summary>
public sealed class DressUpGameValue(IVYX2OnDemandLocalizationManager localizationManager)
{
    private const float Nothing = 0.01f;

    private (float Seconds, double From) reducedDressUpTime;
    private (float Seconds, double From) reducedRatingTime;

    public bool IsInitialized { get; set; }

    public GameState State { get; set; }

    /// <summary>The scores at the time when the player joined.</summary>
    public List<PlayerGameScore> PlayerScores { get; set; } = [];

    public int CurrentRound { get; set; }

    public int RoundsPerGame { get; set; }

    public int GameEndStateDurationSeconds { get; set; }

    public int TimeToRateInSeconds { get; set; }

    public int TimeToDressUpInSeconds { get; set; }

    /// <summary>The theme of the round. Setting a localization key stores the translated text.</summary>
    public string? Theme
    {
        get;
        set => field = value is not null && localizationManager.TryGetValue(VYX2LocalizationSource.MultiplayerGames, value, out var text) ? text : value;
    }

    public Reward? RoundReward { get; set; }

    /// <summary>The final scores of all players, the best first.</summary>
    public IReadOnlyList<DressUpPlayerScorePayload> GameEndScores { get; set; } = [];

    public IReadOnlyList<DressUpScore> RoundScores { get; set; } = [];

    public DressUpShowOffPayload? ClothesShowOff { get; set; }

    public DressUpWardrobePayload? Wardrobe { get; set; }

    /// <summary>The profile ids of players who joined too late to be rated in this round.</summary>
    public List<string> LatePlayers { get; } = [];

    /// <summary>The fame that the player earns for rating all others.</summary>
    public int RateAllReward { get; set; }

    public int DefaultRatingValue { get; set; }

    public bool HasReducedDressUpTime => reducedDressUpTime.Seconds > Nothing;

    public bool HasReducedRatingTime => reducedRatingTime.Seconds > Nothing;

    /// <summary>
    /// The time that is left for dressing. It counts down only if it was set, because the player joined during the phase; it can then fall
    /// below zero. Otherwise it is the full time.
    /// </summary>
    public float DressUpTimeRemainingSeconds
    {
        get => HasReducedDressUpTime ? Left(reducedDressUpTime) : TimeToDressUpInSeconds;
        set => reducedDressUpTime = (value, App.Clock.Time);
    }

    /// <summary>The time that is left for rating. It behaves like <see cref="DressUpTimeRemainingSeconds"/>.</summary>
    public float RatingTimeRemainingSeconds
    {
        get => HasReducedRatingTime ? Left(reducedRatingTime) : TimeToRateInSeconds;
        set => reducedRatingTime = (value, App.Clock.Time);
    }

    /// <summary>What a player has chosen to wear in this round; null if he has not dressed for it.</summary>
    public DressUpRevealPlayerPayload? OutfitOf(string profileId) => ClothesShowOff?.AllPlayerOutfits?.Find(outfit => outfit.ProfileId == profileId);

    private static float Left((float Seconds, double From) time) => time.Seconds - (float)(App.Clock.Time - time.From);
}
