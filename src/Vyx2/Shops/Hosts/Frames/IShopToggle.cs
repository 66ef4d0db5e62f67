namespace Vyx2.Shops;

/// <summary>A toggle that chooses a column or a row in the table of shops.</summary>
public interface IShopToggle;
