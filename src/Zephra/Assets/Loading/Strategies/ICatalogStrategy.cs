namespace Zephra.Assets;

/// <summary>One way to load something from the catalogue and to release it.</summary>
internal interface ICatalogStrategy<TAsset, in TKey>
{
    CatalogueOperation<TAsset> Create(TKey key);

    void Dispose(CatalogueOperation<TAsset> handle);
}
