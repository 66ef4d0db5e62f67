using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>A pet is a prop that stands in no catalogue, so its own template has to say what it is.</summary>
public sealed class UGCModelFactoryPet : UGCModelFactoryType
{
    public override async Task<UGCElementModel?> CreateModel(object? model, CancellationToken token)
    {
        if (model is not VYXItemRelation { Asset: { } asset } item)
            return null;

        using var loader = new BlindPropLoader(asset);
        if (!await loader.Load(token))
            return null;

        var pet = loader.AssetLoaded!.GetOrAdd<PropInfo>().GeneratePropModel();
        loader.AssetLoaded!.DestroyNow();
        pet.AssetName = asset;
        return item.Colors.Count > 0 ? new Colorable2DPropElementModel(pet, item) : new PropAs2DElementModel(UGCElementType.PropAs2DElement, pet);
    }

    /// <summary>A pet stands to avatars on a page as it does in a room.</summary>
    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token)
    {
        ugcElementModel.Scale = AvatarHelperUtil.AvatarUgcScale;
        return editor.AddElement(ugcElementModel);
    }
}
