namespace LocalBackend;

/// <summary>The values that client and backend must agree on; the client's local environment entry holds the same ones.</summary>
public sealed record BackendSettings
{
    /// <summary>The whole town, as players have it. Without it a backend has what tests need.</summary>
    public static BackendSettings ForPlayers { get; } = new() { HasResidents = true, HasSeason = true, DaysOfSale = 10, StartingWallet = null };

    public string GameId { get; init; } = "5rov";

    public string ClientId { get; init; } = "vyx2-desktop";

    public string ClientSecret { get; init; } = "local-client-secret";

    /// <summary>Signs the checksum of a sign-up.</summary>
    public string UserCreationSalt { get; init; } = "local-user-creation-salt";

    /// <summary>Signs the body of an upload.</summary>
    public string UgcSalt { get; init; } = "local-ugc-salt";

    /// <summary>AES-256 key of the framework configuration, as base64.</summary>
    public string ConfigurationKey { get; init; } = "bG9jYWwtYmFja2VuZC1jb25maWd1cmF0aW9uLWtleSE=";

    /// <summary>AES initialisation vector of the framework configuration, as base64.</summary>
    public string ConfigurationVector { get; init; } = "bG9jYWwtY29uZmlnLWl2IQ==";

    /// <summary>The environment whose live switches the backend has; the client knows it by this name and this id.</summary>
    public string Environment { get; init; } = "local";

    /// <summary>Whether rewards wait for players who have registered or come back; a test that counts rewards does without.</summary>
    public bool GivesBonuses { get; init; } = true;

    /// <summary>Whether gifts lie about in rooms, where they take the clicks of a test that means the floor.</summary>
    public bool OffersPickups { get; init; } = true;

    /// <summary>What new players own, so that a test can buy something; null for what the seed says.</summary>
    public (long Coins, long Diamonds)? StartingWallet { get; init; } = (500, 10);

    /// <summary>How often as fast as in life mini-games go; a test has less time than players.</summary>
    public double GamePace { get; init; } = 1;

    /// <summary>How far the time of mini-games is behind, so that they wait for players whose programs a busy machine slows down.</summary>
    public Func<TimeSpan> GameDelay { get; init; } = static () => TimeSpan.Zero;

    /// <summary>Whether the town has residents of its own, with their creations; a test that counts players or creations does without.</summary>
    public bool HasResidents { get; init; }

    /// <summary>Whether a season runs, with its characters, tasks and currency; a test that means something else does without.</summary>
    public bool HasSeason { get; init; }

    /// <summary>In how many days at the end of each month packages are on sale; a test that counts what they bring does without.</summary>
    public int DaysOfSale { get; init; }

    /// <summary>Whether a game may have its mails opened on this machine; a backend for several machines would open those of strangers.</summary>
    public bool OpensMails { get; init; } = true;

    /// <summary>In bytes. With less than that no new works are stored, so that everything else still can be.</summary>
    public long DiskKeptFree { get; init; } = 1_000_000_000;

    /// <summary>Whether players may fill their own wallets.</summary>
    public bool IsForDevelopment { get; init; }

    public TimeSpan AccessTokenLife { get; init; } = TimeSpan.FromHours(1);

    public TimeSpan RefreshTokenLife { get; init; } = TimeSpan.FromDays(90);
}
