using Engine.Drawing;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Holds the pictures with which the tabs of a shop begin, so that a change of tab shows them at once.</summary>
public sealed class SnapshotStock : IDisposable
{
    /// <summary>About as many as a grid shows before it is scrolled.</summary>
    private const int PerTab = 12;

    private readonly Dictionary<string, IAssetLoader<Texture>> loaders = [];

    /// <summary>Loads one picture after the other, which leaves the frames to those that are shown.</summary>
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
