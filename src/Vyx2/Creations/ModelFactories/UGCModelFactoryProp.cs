/*
 * Loads the prop that a shop item names, wraps it in a flat element and adds that at a configured
 * scale.
 */
using System.Numerics;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryProp : UGCModelFactoryType
{
    /// <summary>
    /// Created by the first load and then reused, so it keeps the serializer version of that
    /// moment.
    /// </summary>
    private PropModelLoader? loader;

    public float InitialScale { get; set; } = 3f;

    public override async Task<UGCElementModel?> CreateModel(object? model, CancellationToken token)
    {
        if (model is not VYXItemRelation { Asset: { } asset } item)
            return null;

        loader ??= new PropModelLoader(RoomModelSerializerFactory.GetSerializer(RoomConfig.Instance.LatestSerializerVersion));
        var prop = await loader.Load(asset, token);
        // One colour is enough to make the element colourable.
        return item.Colors.Count > 0 ? new Colorable2DPropElementModel(prop, item) : new PropAs2DElementModel(UGCElementType.PropAs2DElement, prop);
    }

    /// <summary>
    /// Overwrites the model's scale, by default with (3, 3, 1).
    /// </summary>
    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token)
    {
        (ugcElementModel.Static, ugcElementModel.Scale) = (false, new Vector3(InitialScale, InitialScale, 1f));
        return editor.AddElement(ugcElementModel);
    }
}
