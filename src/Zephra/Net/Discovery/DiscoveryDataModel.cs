namespace Zephra.Net;

/// <summary>The addresses of the backend's services in the player's region.</summary>
public sealed class DiscoveryDataModel(IDiscoveryService service) : DataModelBase
{
    private readonly SimpleLock loading = new();
    private Dictionary<string, string> endpoints = [];

    /// <summary>The region whose addresses are in use.</summary>
    public DiscoveryRegion DiscoveryRegion { get; private set; }

    /// <summary>
    /// Whether the backend says that it understands more than was agreed for all backends: further fields and variables, and the keys by which it
    /// knows a repetition. Without that, a request has exactly its agreed form, and nothing that costs, creates or registers is sent twice.
    /// </summary>
    public bool KnowsAdditions => endpoints.ContainsKey("additions");

    /// <summary>The address of a required service; null, with a report, if the backend does not list the service.</summary>
    public string? GetEndpoint(string serviceIdentifier)
    {
        ArgumentException.ThrowIfNullOrEmpty(serviceIdentifier);
        if (endpoints.TryGetValue(serviceIdentifier.ToLowerInvariant(), out var endpoint))
            return endpoint;

        Report.Error(endpoints.Count == 0
            ? "Discovery services model is empty"
            : $"DiscoveryDataModel.GetEndpoint - Missing: '{serviceIdentifier}'");
        return null;
    }

    /// <summary>The address of an optional service; null, without a report, if the backend does not list the service.</summary>
    public string? FindEndpoint(string serviceIdentifier) => endpoints.GetValueOrDefault(serviceIdentifier);

    /// <summary>Switches to another region. The old addresses stay in use until all new ones have been loaded.</summary>
    public async Task LoadRegion(DiscoveryRegion region, CancellationToken ct = default)
    {
        using var turn = await loading.Hold(ct);
        if (region == DiscoveryRegion)
            return;

        endpoints = await ReadEndpoints(service, region, ct);
        DiscoveryRegion = region;
    }

    /// <summary>Reloads the addresses of the current region from another source.</summary>
    public async Task LoadFromService(IDiscoveryService otherService, CancellationToken ct = default)
    {
        using var turn = await loading.Hold(ct);
        endpoints = await ReadEndpoints(otherService, DiscoveryRegion, ct);
    }

    protected override async void OnLoad()
    {
        try
        {
            await LoadRegion(DiscoveryRegion.EU);
        }
        catch (Exception) when (App.Lifecycle.IsQuitting)
        {
            return;
        }
        catch (Exception e)
        {
            Report.Error("Critical error during bootstrap: " + e);
            Failed();
            return;
        }

        Done();
    }

    private static async Task<Dictionary<string, string>> ReadEndpoints(IDiscoveryService source, DiscoveryRegion region, CancellationToken ct)
    {
        try
        {
            var entries = await source.GetServices(region, ct);
            return entries.ToDictionary(entry => entry.Id, entry => entry.Endpoint);
        }
        catch (Exception e) when (e is not (ServiceException or OperationCanceledException))
        {
            Log.Exception(e, "The discovery document is not usable");
            throw;
        }
    }
}
