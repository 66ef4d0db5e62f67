namespace Zephra.Assets;

/// <summary>The load of one resource, shared by all callers that want it at the same time.</summary>
internal sealed class SharedLoad(ResourceLocation location, AssetCatalogue catalogue)
{
    private readonly List<SharedLoad> used = [];
    private int users;
    private bool isOver;

    public ResourceLocation Location => location;

    /// <summary>Null until the load has succeeded.</summary>
    public object? Asset { get; private set; }

    public Task<object> Result { get; private set; } = null!;

    /// <summary>The loaded dependencies, in the order in which the location lists them.</summary>
    public object[] Parts { get; private set; } = [];

    /// <summary>Adds a user; the first one starts the load. Each call needs one <see cref="Release"/> later.</summary>
    public SharedLoad Join()
    {
        users++;
        Result ??= Run();
        return this;
    }

    public void Release()
    {
        users--;
        if (isOver)
            EndUnused();
    }

    /// <summary>Loads another resource and keeps it for as long as this one is used.</summary>
    public Task<object> Use(ResourceLocation other)
    {
        var load = catalogue.Acquire(other);
        used.Add(load);
        return load.Result;
    }

    private async Task<object> Run()
    {
        catalogue.CountBegin();
        try
        {
            Parts = await Task.WhenAll([.. location.Dependencies.Select(Use)]);
            var asset = await location.Provider.Provide(this);
            Asset = asset;
            return asset;
        }
        finally
        {
            catalogue.CountEnd();
            isOver = true;
            EndUnused();
        }
    }

    /// <summary>
    /// Releases the resource and its dependencies if it has no users or has failed to load. The next request then starts a new load.
    /// </summary>
    private void EndUnused()
    {
        if (users > 0 && Asset is not null)
            return;

        catalogue.Forget(this);
        if (Asset is not null)
            location.Provider.Release(Asset);
        Asset = null;
        foreach (var load in used)
            load.Release();
        used.Clear();
    }
}
