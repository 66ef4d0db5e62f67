using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>For the props that the catalogue lists.</summary>
public sealed class DefaultPropLoader(string assetName) : PropLoader(assetName)
{
    public DefaultPropLoader(PropModel model)
        : this(model.AssetName ?? "")
    {
    }

    protected override IAssetLoader<SceneObject> CreateAssetLoader(string assetName) => Managers.AssetManager.LoadAssetAsync<SceneObject>(assetName);
}
