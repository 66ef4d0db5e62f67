using LocalBackend;

namespace Vyx2.Desktop;

/// <summary>The backend that the player named, or one of the program's own that starts while the window opens.</summary>
internal sealed class GameBackend : IDisposable
{
    private readonly Uri? named;
    private readonly Task<LocalBackendServer>? own;

    private GameBackend(Uri? named, Task<LocalBackendServer>? own)
    {
        this.named = named;
        this.own = own;
    }

    /// <summary>Waits for the program's own backend when it does not listen yet, and fails where it cannot start.</summary>
    public string Address => named?.GetLeftPart(UriPartial.Path) ?? Own!.Address;

    public StateRecovery? Recovery => Own?.Recovery;

    private LocalBackendServer? Own => own?.GetAwaiter().GetResult();

    /// <param name="named">None for a backend of the program's own, on a free port.</param>
    /// <param name="dataFolder">Where that one keeps its players.</param>
    /// <param name="isForDevelopment">Whether that one answers cheats.</param>
    public static GameBackend Start(Uri? named, string dataFolder, bool isForDevelopment) => named is not null
        ? new GameBackend(named, own: null)
        : new GameBackend(named: null, Task.Run(() => LocalBackendServer.StartAsync(new LocalBackendOptions
        {
            DataFolder = Path.Combine(dataFolder, "backend"),
            Settings = BackendSettings.ForPlayers with { IsForDevelopment = isForDevelopment },
        })));

    public void Dispose()
    {
        if (this.own is { IsCompletedSuccessfully: true } own)
            Task.Run(async () => await own.Result.DisposeAsync()).GetAwaiter().GetResult();
    }
}
