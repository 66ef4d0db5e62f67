namespace Vyx2.Shops;

/// <summary>A component beside a <see cref="GenericShopController"/> that opens popups in its shop.</summary>
public interface IShopPopupHandler
{
    /// <summary>Null in a shop that has no room for popups.</summary>
    ShopPopupController? PopupController { get; set; }
}
