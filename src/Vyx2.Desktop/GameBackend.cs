using LocalBackend;

namespace Vyx2.Desktop;

/// <summary>The backend that the player has named, or the program's own.</summary>
internal sealed class GameBackend : IDisposable
{
    /// <summary>One player stores little besides works, and a small laptop may never have the room that a group needs.</summary>
    private const long DiskKeptFree = 200_000_000;

    private readonly Uri? named;
    private readonly LocalBackendOptions options;
    private Task<LocalBackendServer>? own;

    /// <param name="named">Null starts the program's own backend on a free port.</param>
    /// <param name="dataFolder">The folder in which the program's own backend keeps its players.</param>
    /// <param name="isForDevelopment">Whether the program's own backend allows cheats.</param>
    public GameBackend(Uri? named, string dataFolder, bool isForDevelopment)
    {
        this.named = named;
        options = new LocalBackendOptions
        {
            DataFolder = FolderIn(dataFolder),
            Settings = BackendSettings.ForPlayers with { IsForDevelopment = isForDevelopment, DiskKeptFree = DiskKeptFree },
        };
    }

    public static string FolderIn(string dataFolder) => Path.Combine(dataFolder, "backend");

    /// <summary>Waits until the program's own backend listens. Throws if it cannot start.</summary>
    public string Address => named?.GetLeftPart(UriPartial.Path) ?? Own!.Address;

    public StateRecovery? Recovery => Own?.Recovery;

    /// <inheritdoc cref="LocalBackendServer.Damage"/>
    public Task? Damage => Own?.Damage;

    /// <summary>Gives a guest a new password; null for a backend on another machine.</summary>
    public Func<string, string, bool>? ReplaceGuestPassword => Own is { } own ? own.ReplaceGuestPassword : null;

    /// <inheritdoc cref="LocalBackendServer.OfferPassword"/>
    public string? OfferPassword(string name) => Own?.OfferPassword(name);

    /// <summary>Starts the program's own backend while the window still opens.</summary>
    public void StartAhead() => own = named is null ? Begin() : null;

    /// <inheritdoc cref="LocalBackendServer.WhenDiskRefuses"/>
    public Action WhenDiskRefuses
    {
        set => Own?.WhenDiskRefuses = value;
    }

    /// <summary>Starts the backend again after a failure, because the cause may be gone by then, and after damage, because a start mends that.</summary>
    private LocalBackendServer? Own
    {
        get
        {
            if (named is not null)
                return null;

            if (own is { IsCompletedSuccessfully: true, Result.Damage.IsCompleted: true })
                Dispose();
            if (own is null or { IsFaulted: true })
                own = Begin();
            return own.GetAwaiter().GetResult();
        }
    }

    public void Dispose()
    {
        if (this.own is { IsCompletedSuccessfully: true } own)
            Task.Run(async () => await own.Result.DisposeAsync()).GetAwaiter().GetResult();
        this.own = null;
    }

    private Task<LocalBackendServer> Begin() => Task.Run(() => LocalBackendServer.StartAsync(options));
}
