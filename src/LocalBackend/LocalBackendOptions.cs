namespace LocalBackend;

public sealed record LocalBackendOptions
{
    /// <summary>The port on the loopback address; 0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Where the state is kept; without one, a folder that is deleted when the server ends.</summary>
    public string? DataFolder { get; init; }

    /// <summary>How many copies of the state are kept, one of each day. A program that is ended every day does without.</summary>
    public int KeptCopies { get; init; }

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>How far the clock is ahead of the machine's.</summary>
    public TimeSpan ClockAhead { get; init; }

    public BackendSettings Settings { get; init; } = new();

    public static string UserDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
        "vyx2-backend");
}
