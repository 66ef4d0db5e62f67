/*
 * Represents items tagged Sticker, with the Vector flag from its base class.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class StickerItemRelation(ItemDescription itemDescription) : ArtbookVectorItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new StickerItemRelation(Item));
}
