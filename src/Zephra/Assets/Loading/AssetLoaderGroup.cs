namespace Zephra.Assets;

/// <summary>Waits for several loads and releases them together.</summary>
/// <remarks>A group in which a load has failed stays failed and does not wait for loaders added later: use a new group.</remarks>
public sealed class AssetLoaderGroup
{
    private readonly List<IAssetLoader> assetLoaders = [];
    private Action<AssetLoaderGroup>? completed;

    /// <summary>A handler is called at once if no load is pending, as in an empty group: add the loaders before the handler.</summary>
    public event Action<AssetLoaderGroup> Completed
    {
        add
        {
            if (IsDone)
                value(this);
            else
                completed += value;
        }

        remove => completed -= value;
    }

    /// <summary>The loaders, in the order in which they were added.</summary>
    public IReadOnlyList<IAssetLoader> Result => assetLoaders;

    public int Count => assetLoaders.Count;

    public int Processed { get; private set; }

    public bool IsDone => Processed == Count;

    public AssetLoaderStatus Status { get; private set; }

    /// <summary>The message of the first load that failed.</summary>
    public string? ErrorMessage { get; private set; }

    public void Add(IAssetLoader loader)
    {
        assetLoaders.Add(loader);
        if (Status == AssetLoaderStatus.Failed)
            Processed++;
        else
            loader.Completed += OnAssetLoaded;
    }

    /// <summary>Releases all assets and removes all handlers.</summary>
    public void Clear()
    {
        foreach (var loader in assetLoaders)
            loader.Dispose();
        assetLoaders.Clear();
        Processed = 0;
        completed = null;
    }

    private void OnAssetLoaded(IAssetLoader loader)
    {
        Processed++;
        if (loader.Status == AssetLoaderStatus.Failed && Status != AssetLoaderStatus.Failed)
            (Status, ErrorMessage) = (AssetLoaderStatus.Failed, loader.ErrorMessage);
        if (!IsDone)
            return;

        if (Status != AssetLoaderStatus.Failed)
            Status = AssetLoaderStatus.Succeeded;
        Receivers.Tell(completed, receiver => receiver(this));
    }
}
