using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Loads props that are listed in the asset catalogue.</summary>
public sealed class DefaultPropLoader(string assetName) : PropLoader(assetName)
{
    public DefaultPropLoader(PropModel model)
        : this(model.AssetName ?? "")
    {
    }

    protected override IAssetLoader<SceneObject> CreateAssetLoader(string assetName) => Managers.AssetManager.LoadAssetAsync<SceneObject>(assetName);
}
