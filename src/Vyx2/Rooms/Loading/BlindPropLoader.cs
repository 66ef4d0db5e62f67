using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Loads props that are not listed in the asset catalogue, such as pets.</summary>
public sealed class BlindPropLoader(string assetName) : PropLoader(assetName)
{
    public BlindPropLoader(PropModel model)
        : this(model.AssetName ?? "")
    {
    }

    protected override IAssetLoader<SceneObject> CreateAssetLoader(string assetName) =>
        Managers.AssetManager.LoadAssetBlind<SceneObject>(assetName, ZephraFileExtensions.TEMPLATE);
}
