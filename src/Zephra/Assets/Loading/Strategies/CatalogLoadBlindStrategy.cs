namespace Zephra.Assets;

/// <summary>Loads an asset by its name alone, unless the catalogue lists the name.</summary>
internal sealed class CatalogLoadBlindStrategy<T> : ICatalogStrategy<T, CatalogLoadBlindData>
    where T : class
{
    public CatalogueOperation<T> Create(CatalogLoadBlindData key) =>
        AssetCatalogue.Instance.Load<T>(AssetCatalogue.Instance.HasLocation(key.Key) ? key.Key : key);

    public void Dispose(CatalogueOperation<T> handle) => handle.Release();
}
