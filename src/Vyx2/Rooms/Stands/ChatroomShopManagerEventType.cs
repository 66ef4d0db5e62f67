/*
 * Names the requests to ChatroomShopManager, which closes the open shop before it acts on any of
 * them.
 */
namespace Vyx2.Rooms;

public enum ChatroomShopManagerEventType
{
    CloseCurrentShop = 0,
    OpenAnimationsShop = 1,
    OpenCarriablesInventory = 2,
    OpenMyHomeShop = 3,
}
