/*
 * Keys under which ButtonMappable and ButtonMappableLoadable store one action per button type.
 */
namespace Vyx2.UI;

public enum ButtonType
{
    Close = 0,
    Save = 1,
    AvatarPreview = 2,
    OwnedItemRenderer = 3,
    UnownedItemRenderer = 4,
    Done = 5,
    Reset = 6,
    Basket = 7,
    Category = 8,
    ClothesShopButton = 100,
    BeautyClinicButton = 101,
}
