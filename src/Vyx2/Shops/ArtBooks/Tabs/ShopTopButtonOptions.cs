namespace Vyx2.Shops;

/// <summary>The tabs above the shop of an avatar's things: whose they are.</summary>
[Flags]
public enum ShopTopButtonOptions
{
    /// <summary>Hides the whole row, whatever else is set.</summary>
    None = 1,
    Mine = 2,
    Friend = 4,
    Shop = 8,
}
