namespace Vyx2.Shops;

/// <summary>Chooses a column or a row in a table of shops.</summary>
public interface IShopToggle;
