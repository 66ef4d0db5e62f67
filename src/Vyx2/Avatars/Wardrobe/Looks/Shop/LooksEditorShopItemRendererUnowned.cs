using Vyx2.Creations;
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>The cell of an item for sale, in the shop of the looks editor. A click adds the item to the look as a trial.</summary>
public sealed class LooksEditorShopItemRendererUnowned : BasicLooksEditorShopItemRendererUnowned
{
    protected override bool UseBigSnapshot() => GetItemRelation()?.HasTagId(ItemTags.Background) == true;

    protected override void Click()
    {
        base.Click();
        CurrentLooksEditor.Value?.OnShopItemClicked(GetItemRelation());
    }
}
