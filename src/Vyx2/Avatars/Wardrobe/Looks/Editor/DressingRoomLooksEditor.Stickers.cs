/*
 * Adds, copies, resizes and deletes the stickers of a look. AddSticker has a factory make the
 * model and hands it this editor, whose AddElement creates the element, puts it in front and
 * selects it. MaxStickersReached guards both new stickers and copies. Removal runs through
 * DeleteElement, which also keeps the item's IsUsed in step with the stickers that remain.
 */
using System.Numerics;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

public sealed partial class DressingRoomLooksEditor
{
    /// <summary>The stickers in the look, including those that are still loading.</summary>
    private IEnumerable<UGCElementModel> StickerModels =>
        (LooksViewer.GetModel<UGCModel>()?.Elements ?? []).Where(element => element.ItemRelation?.HasTagId(ItemTags.Sticker) == true);

    public override async Task<UGCElement?> AddElement(UGCElementModel model, Action<UGCElement>? shape = null)
    {
        // Null means that no element came about; nothing is then added or selected.
        if (await LooksViewer.CreateWholeElement(model, visit.Token) is not { } element)
            return null;

        RoomContentUtil.SetLayerToSelfAndChildren(element.SceneObject, App.Layers.Number(StickerLayer));
        AddElementInFront(element, shape);
        SetSelection(element);
        return element;
    }

    /// <summary>Adds a copy of a sticker. Returns null if the element is no sticker, or if the look has the maximum number of stickers.</summary>
    public async Task<UGCElement?> AddClonedSticker(UGCElement sticker) =>
        sticker.GetModel()?.ItemRelation is StickerItemRelation && !MaxStickersReached() ? await AddCopyOf(sticker) : null;

    /// <summary>
    /// Background and effect are set through LooksViewer, which holds one of each, so these
    /// interface methods are not supported.
    /// </summary>
    public Task<UGCElement?> AddBackground(UGCElementModel model) => throw new NotSupportedException();

    public Task<MusicElement?> AddMusic(MusicElementModel model, CancellationToken token) => throw new NotSupportedException();

    public Task<EffectElement?> AddEffect(EffectElementModel model, CancellationToken token) => throw new NotSupportedException();

    public override void DeleteElement(UGCElement element)
    {
        if (element is IUGCDeletable deletable && !deletable.CanDelete())
            return;

        // Comes first, so that the selection frame and the item panel let go of the element before
        // it disappears.
        Deselect();
        Manipulator.RemoveElement(element);
        var item = element.GetModel()?.ItemRelation;
        LooksViewer.RemoveElement(element);
        // Asked after the removal, so the deleted sticker no longer counts. With two copies of one
        // sticker, the first deletion leaves this true and the second makes it false.
        item?.IsUsed = StickerModels.Any(sticker => sticker.ItemRelation == item);
        element.Active = false;
    }

    public void FitByWidth(UGCElement element, float size)
    {
        var own = element.GetLocalSize();
        // Keeps the proportions. An element of 4 by 2 with size 10 and scale 0.2 becomes 10 * 0.2
        // = 2 wide and 2 * 10 / 4 * 0.2 = 1 high. The element's own width must not be zero.
        element.ScaleToSize(new Vector3(size * StickerScale, own.Y * size / own.X * StickerScale, own.Z));
    }

    public void FitByHeight(UGCElement element, float size)
    {
        var own = element.GetLocalSize();
        element.ScaleToSize(new Vector3(own.X * size / own.Y * StickerScale, size * StickerScale, own.Z));
    }

    public void ResetSticker(VYXItemRelation item)
    {
        // One item can belong to several stickers, so this goes on until none is found.
        while (LooksViewer.GetFirstElementByItemRelation(item) is { } sticker)
            DeleteElement(sticker);
    }

    public void ResetStickers()
    {
        // Copied first, because deleting changes the elements being read. An item listed twice
        // does no harm: its second turn finds nothing left.
        foreach (var sticker in StickerModels.Select(model => model.ItemRelation!).ToList())
            ResetSticker(sticker);
    }

    private async Task AddSticker(VYXItemRelation item, CancellationToken token)
    {
        if (MaxStickersReached())
            return;

        var factory = Factory.GetElementFactory(item);
        if (await factory.CreateModel(item, token) is not { } model)
            return;

        item.Select();
        // The item counts as used only once its element really exists.
        if (await factory.AddItemToUGCEditor(model, this, token) is not null)
            item.IsUsed = true;
    }

    private bool MaxStickersReached()
    {
        // With a maximum of 20, the twentieth sticker is still let in at a count of 19; at 20 the
        // popup opens.
        if (StickerModels.Count() < MaxStickers)
            return false;

        var texts = Managers.LocalizationManager;
        GenericPopupHelper.ShowPopup(
            "VYX2_DRESSUP_UNDRESSED_HEADER", texts.Translate("VYX2_MAXIMUM_REACHED", [texts.Translate("VYX2_ARTBOOKS_STICKERS")]),
            "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
        return true;
    }
}
