/*
 * Carries the chosen size between the item, its inventory data and its serializable model.
 * GenerateInventoryData writes it into the nested game data, and HandleInventoryChanged reads it
 * back from an owned item. Both call virtual methods, to which a derived class adds its own
 * adjustments.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>A part of the face whose size the player can choose before he buys it.</summary>
public class VyxAvatarSizableItemRelation(ItemDescription itemDescription) : VyxAvatarItemRelation(itemDescription), IVyxAvatarSizableItem
{
    public event Action<IAdjustableContentWithSize>? SizeChanged;

    public float Size { get; set => Adjustment.Set(ref field, value, SizeChanged, this); }

    public override bool AvatarMustWearThisType => true;

    public override bool IsAdjustable => true;

    protected override bool IsSizable => true;

    public override Dictionary<string, object?> GenerateInventoryData()
    {
        var data = base.GenerateInventoryData();
        // Keeps the dictionary from the base class with its entries, and puts in a new one only if
        // there is none of this kind.
        if (data.GetValueOrDefault(AdditionalGameData) is not Dictionary<string, object?> gameData)
            data[AdditionalGameData] = gameData = [];
        WriteAdjustments(gameData);
        return data;
    }

    public override SimpleVyxAvatarItemModel GetSerializableModel() => WithLook(new SimpleVyxAvatarSizableItem { Size = Size });

    public override IItemRelation Clone() => CopyTo(new VyxAvatarSizableItemRelation(Item));

    protected override void HandleInventoryChanged()
    {
        base.HandleInventoryChanged();
        // Without owned data, the size chosen so far stays.
        if (InventoryRelation?.AdditionalData?.GameData is VYXInventoryData owned)
            ReadAdjustments(owned);
    }

    private protected virtual void WriteAdjustments(Dictionary<string, object?> gameData) => gameData[AvatarContentConstants.PropertySize] = Size;

    /// <summary>
    /// An owned item without a stored size goes back to 0. The setter raises SizeChanged if that
    /// changes the value.
    /// </summary>
    private protected virtual void ReadAdjustments(VYXInventoryData owned) => Size = owned.Size ?? 0f;
}
