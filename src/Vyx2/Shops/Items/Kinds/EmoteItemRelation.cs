/*
 * Represents items tagged Emote; IsShownOnPerson makes Snapshot pass the picture through
 * PersonPictures.For.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class EmoteItemRelation(ItemDescription itemDescription) : AvatarAnimationItemRelation(itemDescription)
{
    public bool Loop => GameData?.Loop ?? false;

    protected override bool IsShownOnPerson => true;

    public override IItemRelation Clone() => CopyTo(new EmoteItemRelation(Item));
}
