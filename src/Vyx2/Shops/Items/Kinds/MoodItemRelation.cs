/*
 * Represents items tagged Mood, whose Snapshot goes through PersonPictures.For because
 * IsShownOnPerson is true.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class MoodItemRelation(ItemDescription itemDescription) : AvatarAnimationItemRelation(itemDescription)
{
    protected override bool IsShownOnPerson => true;

    public override IItemRelation Clone() => CopyTo(new MoodItemRelation(Item));
}
