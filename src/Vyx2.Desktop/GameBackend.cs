using LocalBackend;

namespace Vyx2.Desktop;

/// <summary>The backend that the player named, or one of the program's own.</summary>
internal sealed class GameBackend : IDisposable
{
    private readonly Uri? named;
    private readonly LocalBackendOptions options;
    private Task<LocalBackendServer>? own;

    /// <param name="named">None for a backend of the program's own, on a free port.</param>
    /// <param name="dataFolder">Where that one keeps its players.</param>
    /// <param name="isForDevelopment">Whether that one answers cheats.</param>
    public GameBackend(Uri? named, string dataFolder, bool isForDevelopment)
    {
        this.named = named;
        options = new LocalBackendOptions
        {
            DataFolder = FolderIn(dataFolder),
            Settings = BackendSettings.ForPlayers with { IsForDevelopment = isForDevelopment },
        };
    }

    public static string FolderIn(string dataFolder) => Path.Combine(dataFolder, "backend");

    /// <summary>Waits for the program's own backend when it does not listen yet, and fails where it cannot start.</summary>
    public string Address => named?.GetLeftPart(UriPartial.Path) ?? Own!.Address;

    public StateRecovery? Recovery => Own?.Recovery;

    /// <summary>None for a backend that others can reach.</summary>
    public Func<string, string, bool>? ReplaceGuestPassword => Own is { } own ? own.ReplaceGuestPassword : null;

    /// <summary>Lets the program's own backend start while the window opens.</summary>
    public void StartAhead() => own = named is null ? Begin() : null;

    /// <inheritdoc cref="LocalBackendServer.WhenDiskRefuses"/>
    public Action WhenDiskRefuses
    {
        set => Own?.WhenDiskRefuses = value;
    }

    /// <summary>What kept it from starting may be gone when the player tries again.</summary>
    private LocalBackendServer? Own
    {
        get
        {
            if (named is not null)
                return null;

            if (own is null or { IsFaulted: true })
                own = Begin();
            return own.GetAwaiter().GetResult();
        }
    }

    public void Dispose()
    {
        if (this.own is { IsCompletedSuccessfully: true } own)
            Task.Run(async () => await own.Result.DisposeAsync()).GetAwaiter().GetResult();
    }

    private Task<LocalBackendServer> Begin() => Task.Run(() => LocalBackendServer.StartAsync(options));
}
