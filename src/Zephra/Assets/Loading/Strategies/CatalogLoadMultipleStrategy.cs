/*
 * Loads the assets for several keys or labels as one operation, so one release covers them
 * together.
 */
namespace Zephra.Assets;

internal sealed class CatalogLoadMultipleStrategy<T> : ICatalogStrategy<IReadOnlyList<T>, IList<string>>
    where T : class
{
    public CatalogueOperation<IReadOnlyList<T>> Create(IList<string> key) => AssetCatalogue.Instance.LoadAll<T>(key);

    public void Dispose(CatalogueOperation<IReadOnlyList<T>> handle) => handle.Release();
}
