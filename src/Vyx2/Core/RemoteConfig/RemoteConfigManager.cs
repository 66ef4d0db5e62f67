using Zephra.Net;

namespace Vyx2.Core;

/// <summary>Loads the remote settings at the start, and again every few minutes and whenever a new day begins.</summary>
public sealed class RemoteConfigManager : IDisposable
{
    private const double SecondsBetweenLoads = 300;
    private const double SecondsBetweenLooks = 0.2;

    private static readonly StaticState<RemoteConfigManager> Current = new(() => new RemoteConfigManager());

    private Run? run;

    /// <summary>Raised when a later load has brought different settings.</summary>
    public event Action? RemoteConfigDataUpdated;

    public static RemoteConfigManager Instance => Current.Value;

    /// <summary>Whether the settings are being reloaded. That stops when a player signs out, and must be resumed for the next player.</summary>
    public bool IsRunning => run is not null;

    /// <summary>Loads the settings and starts reloading them. Ends after the first load.</summary>
    /// <param name="token">Cancels only the first load.</param>
    public async Task Initialize(CancellationToken token)
    {
        Dispose();
        var started = run = new Run();
        try
        {
            while (RemoteConfigService.Instance.AppConfig is null && !started.IsOver)
            {
                Report.Error("RemoteConfigService is not initialized.");
                await App.Loop.Seconds(SecondsBetweenLooks, token);
            }

            if (!started.IsOver)
                await started.Loader.Load(token);
        }
        catch
        {
            if (run == started)
                Dispose();
            throw;
        }

        if (!started.IsOver)
            _ = ReloadRemoteConfigDataAfterFiveMins(started);
    }

    /// <summary>Starts reloading again if it stopped when the last player signed out.</summary>
    public void Resume()
    {
        if (!IsRunning)
            Initialize(CancellationToken.None).Detach("The game goes on with the settings that it has");
    }

    public void Dispose()
    {
        run?.Dispose();
        run = null;
    }

    private static string? CurrentSettings() => RemoteConfigService.Instance.AppConfig?.ToString();

    private async Task ReloadRemoteConfigDataAfterFiveMins(Run started)
    {
        var seen = CurrentSettings();
        while (!started.IsOver)
        {
            try
            {
                var (due, day) = (App.Clock.RealTime + SecondsBetweenLoads, Today.Date);
                await App.Loop.Until(() => App.Clock.RealTime >= due || Today.Date != day, started.Token);
                await started.Loader.Load(started.Token);
                var now = CurrentSettings();
                if (now == seen)
                    continue;

                seen = now;
                RemoteConfigDataUpdated?.Invoke();
            }
            catch (OperationCanceledException)
            {
                return;
            }
            catch (Exception e)
            {
                Report.Exception(e, "Loading Remote Config had error");
            }
        }
    }

    /// <summary>The state between one start and the next stop. Work that is left over from an earlier run cannot affect a later one.</summary>
    private sealed class Run : IDisposable
    {
        private readonly CancellationTokenSource end = new();

        public Run() => Token = end.Token;

        public RemoteConfigLoader Loader { get; } = new();

        public CancellationToken Token { get; }

        public bool IsOver => Token.IsCancellationRequested;

        public void Dispose()
        {
            end.Cancel();
            end.Dispose();
            Loader.Dispose();
        }
    }
}
