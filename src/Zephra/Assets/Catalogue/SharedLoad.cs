namespace Zephra.Assets;

/// <summary>The load of one resource, shared by all who want it at the same time.</summary>
internal sealed class SharedLoad(ResourceLocation location, AssetCatalogue catalogue)
{
    private readonly List<SharedLoad> used = [];
    private int users;
    private bool isOver;

    public ResourceLocation Location => location;

    /// <summary>Null until the load has succeeded.</summary>
    public object? Asset { get; private set; }

    public Task<object> Result { get; private set; } = null!;

    /// <summary>What the location's dependencies gave, in their order.</summary>
    public object[] Parts { get; private set; } = [];

    /// <summary>Begins with its first user. Each call is followed by one <see cref="Release"/>.</summary>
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

    /// <summary>Loads something else that is needed for as long as this is.</summary>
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

    /// <summary>Gives everything back. A load that failed goes too, so that whoever asks later gets a new one.</summary>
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
