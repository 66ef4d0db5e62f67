using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>For pets, which stand in no catalogue.</summary>
public sealed class BlindPropLoader(string assetName) : PropLoader(assetName)
{
    public BlindPropLoader(PropModel model)
        : this(model.AssetName ?? "")
    {
    }

    protected override IAssetLoader<SceneObject> CreateAssetLoader(string assetName) =>
        Managers.AssetManager.LoadAssetBlind<SceneObject>(assetName, ZephraFileExtensions.TEMPLATE);
}
