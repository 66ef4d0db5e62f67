namespace Vyx2.Shops;

/// <summary>The player has clicked a cell of the shop browser.</summary>
public sealed class ShopItemClickedEvent(VYXItemRelation itemRelation) : EventBase
{
    public VYXItemRelation ItemRelation { get; } = itemRelation;
}
