using System.Net;
using System.Text;
using Engine.Storage;

namespace Zephra.Net;

/// <summary>Fetches the live settings of an environment, and stores them for times when the service does not answer.</summary>
public sealed class RemoteConfigService
{
    private static readonly StaticState<RemoteConfigService> Current = new(() => new RemoteConfigService());

    private string environmentId = "";
    private RuntimeConfig? fetched;
    private DateTime? fetchedOn;

    /// <summary>Raised at the end of every fetch.</summary>
    public event Action<ConfigOrigin>? FetchCompleted;

    public static RemoteConfigService Instance => Current.Value;

    /// <summary>The current settings: null until the program has signed in to the service, and empty until the first fetch.</summary>
    public RuntimeConfig? AppConfig => EngineServices.Instance.IsSignedIn ? fetched ??= new RuntimeConfig([]) : null;

    /// <summary>Whether the settings were fetched today (UTC). Settings may change with each new day.</summary>
    public bool IsOfToday => fetchedOn == Today.Date;

    private string CachePath => App.CacheFolder.PathOf($"remote-config/{Uri.EscapeDataString(environmentId)}.json");

    public void SetEnvironmentId(string id)
    {
        if (id == environmentId)
            return;

        environmentId = id;
        fetched = null;
    }

    /// <summary>Fetches the settings; if the service gives none, the stored settings of an earlier fetch are used.</summary>
    public async Task FetchConfigs(CancellationToken ct = default)
    {
        // The settings may be those of the day before: midnight can pass before the answer comes, and until then this program's clock can be ahead.
        var day = Today.Date;
        var text = EngineServices.Instance.IsSignedIn ? await ReadRemote(ct) : null;
        if (JsonText.ReadObject(text) is { } fresh)
        {
            (fetched, fetchedOn) = (new RuntimeConfig(fresh), Today.Date < day ? Today.Date : day);
            Store(text!);
            FetchCompleted?.Invoke(ConfigOrigin.Remote);
        }
        else if (ReadStored() is { } stored)
        {
            fetched = new RuntimeConfig(stored);
            FetchCompleted?.Invoke(ConfigOrigin.Cached);
        }
        else
        {
            FetchCompleted?.Invoke(ConfigOrigin.Default);
        }
    }

    /// <summary>
    /// Signs in again if the service refuses the sign-in token. Tokens last for some months, but the program may run for longer.
    /// </summary>
    private async Task<string?> ReadRemote(CancellationToken ct)
    {
        var request = new GetSettingsRequest(environmentId, EngineServices.Instance.Token!);
        var text = await request.TrySend(ct);
        if (request.GetResponseCode() != (long)HttpStatusCode.Unauthorized)
            return text;

        try
        {
            await EngineServices.Instance.SignInAnonymously(ct);
        }
        catch (ServiceException e)
        {
            Log.Exception(e, "The program is not signed in to the remote configuration any more");
            return null;
        }

        return await new GetSettingsRequest(environmentId, EngineServices.Instance.Token!).TrySend(ct);
    }

    private void Store(string text)
    {
        try
        {
            SafeFile.Write(CachePath, Encoding.UTF8.GetBytes(text));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, "The remote configuration could not be kept for the next run");
        }
    }

    private Dictionary<string, object?>? ReadStored()
    {
        try
        {
            return File.Exists(CachePath) ? JsonText.ReadObject(File.ReadAllText(CachePath)) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, "The stored remote configuration could not be read");
            return null;
        }
    }
}
