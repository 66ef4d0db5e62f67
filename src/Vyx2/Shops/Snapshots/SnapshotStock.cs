using Engine.Drawing;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Keeps the first pictures of all tabs of a shop in memory, so that they appear at once when the player changes the tab.</summary>
public sealed class SnapshotStock : IDisposable
{
    /// <summary>Approximately the number of items that are visible before the player scrolls.</summary>
    private const int PerTab = 12;

    private readonly Dictionary<string, IAssetLoader<Texture>> loaders = [];

    /// <summary>Loads the pictures one after another, to leave enough time for those that are visible now.</summary>
    public async Task Fill(IEnumerable<IDataProvider> providers, CancellationToken ct)
    {
        foreach (var provider in providers)
        {
            var pages = provider.GetEnumerator();
            if (!await pages.MoveNext(ct))
                continue;

            foreach (var key in pages.Current!.Take(PerTab).OfType<IContentWithSnapshot>().Select(item => item.SnapshotKey()))
            {
                ct.ThrowIfCancellationRequested();
                if (!loaders.ContainsKey(key))
                    await (loaders[key] = SnapshotController.Load(key));
            }
        }
    }

    public void Dispose()
    {
        foreach (var loader in loaders.Values)
            loader.Dispose();
        loaders.Clear();
    }
}
