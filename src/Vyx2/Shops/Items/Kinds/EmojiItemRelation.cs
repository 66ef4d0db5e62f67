/*
 * Represents items tagged Emoji, and keeps that class when cloned.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class EmojiItemRelation(ItemDescription itemDescription) : ArtbookVectorItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new EmojiItemRelation(Item));
}
