/*
 * Adds spacing and angle to the size that the base class handles. Both setters go through
 * Adjustment.Set, which raises the event only on a real change, and the overrides carry the values
 * to and from the inventory data and into the serializable model.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class VyxAvatarEyesItemRelation(ItemDescription itemDescription) : VyxAvatarSizableItemRelation(itemDescription), IVyxAvatarEyesItem
{
    public event Action<IAdjustableContentWithSpacing>? SpacingChanged;

    public event Action<IAdjustableContentWithAngle>? AngleChanged;

    public float Spacing { get; set => Adjustment.Set(ref field, value, SpacingChanged, this); }

    public float Angle { get; set => Adjustment.Set(ref field, value, AngleChanged, this); }

    public override int OrderInLists => 3;

    public override SimpleVyxAvatarItemModel GetSerializableModel() => WithLook(new SimpleVyxAvatarEyesItem { Size = Size, Spacing = Spacing, Angle = Angle });

    public override IItemRelation Clone() => CopyTo(new VyxAvatarEyesItemRelation(Item));

    private protected override void WriteAdjustments(Dictionary<string, object?> gameData)
    {
        // The base call writes the size into the same dictionary; without it, the size would be
        // missing.
        base.WriteAdjustments(gameData);
        gameData[AvatarContentConstants.PropertySpacing] = Spacing;
        gameData[AvatarContentConstants.PropertyAngle] = Angle;
    }

    private protected override void ReadAdjustments(VYXInventoryData owned)
    {
        // The base call restores the size. A missing spacing or angle becomes 0, the look as
        // drawn.
        base.ReadAdjustments(owned);
        (Spacing, Angle) = (owned.Spacing ?? 0f, owned.Angle ?? 0f);
    }
}
