namespace Vyx2.Shops;

/// <summary>A component beside a <see cref="GenericShopController"/> that opens popups in its shop.</summary>
public interface IShopPopupHandler
{
    /// <summary>Null if the shop has no container for popups.</summary>
    ShopPopupController? PopupController { get; set; }
}
