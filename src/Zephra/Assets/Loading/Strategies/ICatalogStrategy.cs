namespace Zephra.Assets;

/// <summary>One way of asking the catalogue for something, and of giving it back.</summary>
internal interface ICatalogStrategy<TAsset, in TKey>
{
    CatalogueOperation<TAsset> Create(TKey key);

    void Dispose(CatalogueOperation<TAsset> handle);
}
