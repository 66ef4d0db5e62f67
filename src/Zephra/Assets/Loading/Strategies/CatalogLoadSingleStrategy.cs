/*
 * Loads one asset by a catalogue key of any type and releases it through its handle.
 */
namespace Zephra.Assets;

internal sealed class CatalogLoadSingleStrategy<T> : ICatalogStrategy<T, object>
    where T : class
{
    public CatalogueOperation<T> Create(object key) => AssetCatalogue.Instance.Load<T>(key);

    public void Dispose(CatalogueOperation<T> handle) => handle.Release();
}
