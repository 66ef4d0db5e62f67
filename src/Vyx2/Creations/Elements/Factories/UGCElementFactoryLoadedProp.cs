using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Creates elements from a prop's template, which has to be loaded first.</summary>
public abstract class UGCElementFactoryLoadedProp : UGCElementFactoryType
{
    public sealed override async Task<SceneObject?> CreateSceneObject(UGCElementModel model, CancellationToken token)
    {
        if (PropOf(model) is not { AssetName.Length: > 0 } prop)
            return null;

        var loader = PropLoader.Create(prop);
        SceneObject? built = null;
        try
        {
            return built = await loader.Load(token) ? Build(model, loader) : null;
        }
        finally
        {
            if (built is null)
            {
                loader.AssetLoaded.OrNull()?.Destroy();
                loader.Dispose();
            }
        }
    }

    public sealed override UGCElement? GetComponent(UGCElementModel model, SceneObject sceneObject, CancellationToken token) => sceneObject.Get<UGCElement>();

    protected abstract PropModel? PropOf(UGCElementModel model);

    /// <summary>Creates the element's object. The element must take over the loader and dispose it.</summary>
    protected abstract SceneObject Build(UGCElementModel model, PropLoader loader);
}
