/*
 * Loads a template from the catalogue and puts a copy of it into the scene. The copy is remembered
 * so that Dispose can destroy it before releasing the handle.
 */
namespace Zephra.Assets;

/// <summary>Makes one copy of a template, which lives as long as its loader.</summary>
internal sealed class CatalogInstantiateStrategy : ICatalogStrategy<SceneObject, CatalogInstantiateData>
{
    private SceneObject? instance;
    private bool isDisposed;

    /// <summary>
    /// If Dispose ran while the template was loading, no copy is made, since nothing would destroy
    /// it any more.
    /// </summary>
    public CatalogueOperation<SceneObject> Create(CatalogInstantiateData key) =>
        AssetCatalogue.Instance.Load<SceneObject>(key.Key).Then(template => instance = isDisposed ? template : Copy(template, key));

    public void Dispose(CatalogueOperation<SceneObject> handle)
    {
        isDisposed = true;
        instance?.Destroy();
        handle.Release();
    }

    private static SceneObject Copy(SceneObject template, CatalogInstantiateData data)
    {
        if (data.Parent is null)
            return template.Instantiate();
        // The parent can be destroyed while the template loads, so it is checked only now, just
        // before the copy is made.
        if (!data.Parent.IsAlive())
            throw new InvalidOperationException("The object that it should hang below is gone.");
        if (!data.KeepWorldSpace)
            return template.Instantiate(data.Parent);

        var copy = template.Instantiate();
        copy.Transform.SetParent(data.Parent);
        return copy;
    }
}

internal sealed record CatalogInstantiateData(string Key, Transform? Parent, bool KeepWorldSpace)
{
    /// <summary>
    /// Text made from this data shows only the key, not all properties of the record.
    /// </summary>
    public override string ToString() => Key;
}
