namespace LocalBackend;

public sealed record LocalBackendOptions
{
    /// <summary>The port on the loopback address; 0 takes the one of the last start with the same data, or a free one.</summary>
    public int Port { get; init; }

    /// <summary>Folder for the state. Without one, the state lies in a temporary folder, which is deleted when the server ends.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Number of daily copies of the state that are kept; 0 for none.</summary>
    public int KeptCopies { get; init; }

    /// <summary>Whether each player hears at his next sign-in that damaged state was replaced by a copy. The game tells the player of its own backend by itself.</summary>
    public bool TellsOfRecovery { get; init; }

    /// <summary>How long the check of a state that was closed well waits after the start.</summary>
    public TimeSpan ChecksAfter { get; init; } = TimeSpan.FromSeconds(10);

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>How far the backend's clock is ahead of the machine's clock.</summary>
    public TimeSpan ClockAhead { get; init; }

    public BackendSettings Settings { get; init; } = new();

    public static string UserDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
        "vyx2-backend");
}
