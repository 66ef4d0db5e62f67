namespace LocalBackend;

/// <summary>Settings of a backend. Some are secrets and names that the client's local environment entry must contain, too.</summary>
public sealed record BackendSettings
{
    /// <summary>Settings for players, with all of the town. The default settings contain only what tests need.</summary>
    public static BackendSettings ForPlayers { get; } = new() { HasResidents = true, HasSeason = true, DaysOfSale = 10, StartingWallet = null };

    public string GameId { get; init; } = "5rov";

    public string ClientId { get; init; } = "vyx2-desktop";

    public string ClientSecret { get; init; } = "local-client-secret";

    /// <summary>Key for the checksum of a sign-up.</summary>
    public string UserCreationSalt { get; init; } = "local-user-creation-salt";

    /// <summary>Key for the checksum of an upload.</summary>
    public string UgcSalt { get; init; } = "local-ugc-salt";

    /// <summary>AES-256 key of the framework configuration, as base64.</summary>
    public string ConfigurationKey { get; init; } = "bG9jYWwtYmFja2VuZC1jb25maWd1cmF0aW9uLWtleSE=";

    /// <summary>AES initialisation vector of the framework configuration, as base64.</summary>
    public string ConfigurationVector { get; init; } = "bG9jYWwtY29uZmlnLWl2IQ==";

    /// <summary>Name and id of the environment under which clients ask for the remote configuration.</summary>
    public string Environment { get; init; } = "local";

    /// <summary>Whether players get rewards for registering and for coming back. Tests that count rewards switch this off.</summary>
    public bool GivesBonuses { get; init; } = true;

    /// <summary>Whether gifts lie in rooms. Tests that click on the floor switch this off, because a gift could take the click.</summary>
    public bool OffersPickups { get; init; } = true;

    /// <summary>What new players own; null for the values in the seed. The default is enough for a test to buy something.</summary>
    public (long Coins, long Diamonds)? StartingWallet { get; init; } = (500, 10);

    /// <summary>Speed of mini-games; 1 is the speed for players. Tests use more to save time.</summary>
    public double GamePace { get; init; } = 1;

    /// <summary>
    /// How far the clock of mini-games, and of who does nothing in a room, lags behind. On a busy machine, a test delays both until the players' programs have
    /// caught up, and so it does with the answers on a slow line.
    /// </summary>
    public Func<TimeSpan> GameDelay { get; init; } = static () => TimeSpan.Zero;

    /// <summary>Whether residents with creations of their own live in the town. It is off for tests, which may count players or creations.</summary>
    public bool HasResidents { get; init; }

    /// <summary>Whether a season takes place, with its characters, tasks and currency. It is off for tests that do not need one.</summary>
    public bool HasSeason { get; init; }

    /// <summary>Number of days at the end of each month on which packages are cheaper; 0 for none.</summary>
    public int DaysOfSale { get; init; }

    /// <summary>
    /// Whether several machines play here. Then games cannot ask for mails to be opened, because these lie with whoever runs the backend, and no two players
    /// get the same name, even in different countries: children who know each other may have chosen different flags.
    /// </summary>
    public bool IsForGroup { get; init; }

    /// <summary>
    /// Whether it understands more than was agreed for all backends, and says so in its discovery document. Tests switch this off to see whether the game
    /// also gets on with a backend that somebody else has built.
    /// </summary>
    public bool KnowsAdditions { get; init; } = true;

    /// <summary>Bytes of free disk space below which no new creations are stored, so that there is room for everything else.</summary>
    public long DiskKeptFree { get; init; } = 1_000_000_000;

    /// <summary>Whether players may give themselves currency.</summary>
    public bool IsForDevelopment { get; init; }

    public TimeSpan AccessTokenLife { get; init; } = TimeSpan.FromHours(1);

    public TimeSpan RefreshTokenLife { get; init; } = TimeSpan.FromDays(90);
}
