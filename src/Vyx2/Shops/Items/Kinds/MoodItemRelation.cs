using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class MoodItemRelation(ItemDescription itemDescription) : AvatarAnimationItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new MoodItemRelation(Item));
}
