/*
 * Distinguishes clicks by which button of a cell they hit.
 */
namespace Vyx2.Shops;

public static class VYXShopItemRendererConstants
{
    public enum ClickEventType
    {
        MainButton = 0,
        RemoveButton = 1,
        BuyButton = 2,
    }
}
