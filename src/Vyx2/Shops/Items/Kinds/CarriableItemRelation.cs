/*
 * Makes a held item usable as ICarriable, whose members VYXItemRelation already supplies.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class CarriableItemRelation(ItemDescription itemDescription) : AvatarAnimationItemRelation(itemDescription), ICarriable
{
    public override IItemRelation Clone() => CopyTo(new CarriableItemRelation(Item));
}
