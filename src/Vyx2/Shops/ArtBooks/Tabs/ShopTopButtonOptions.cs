namespace Vyx2.Shops;

/// <summary>The tabs above the shop for an avatar: the player's items, the friend's items and the items for sale.</summary>
[Flags]
public enum ShopTopButtonOptions
{
    /// <summary>Hides the whole row, whatever else is set.</summary>
    None = 1,
    Mine = 2,
    Friend = 4,
    Shop = 8,
}
