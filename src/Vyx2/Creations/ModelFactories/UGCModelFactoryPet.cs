using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Creates elements for pets. No catalogue lists them as props, so their properties are read from their templates.</summary>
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

    /// <summary>Adds a pet in the same proportion to avatars as in a room.</summary>
    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token)
    {
        ugcElementModel.Scale = AvatarHelperUtil.AvatarUgcScale;
        return editor.AddElement(ugcElementModel);
    }
}
