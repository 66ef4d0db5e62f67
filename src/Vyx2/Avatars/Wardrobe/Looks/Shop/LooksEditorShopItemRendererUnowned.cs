using Vyx2.Creations;
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>A click tries its thing in the look.</summary>
public sealed class LooksEditorShopItemRendererUnowned : BasicLooksEditorShopItemRendererUnowned
{
    protected override bool UseBigSnapshot() => GetItemRelation()?.HasTagId(ItemTags.Background) == true;

    protected override void Click()
    {
        base.Click();
        CurrentLooksEditor.Value?.OnShopItemClicked(GetItemRelation());
    }
}
