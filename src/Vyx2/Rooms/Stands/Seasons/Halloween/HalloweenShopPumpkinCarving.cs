/*
 * Sets up a random carriables shop at price 50 with its own missing-prop message.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopPumpkinCarving() : CarriablesRandomShopBase("chatworld_shop_halloween_pumpkincarving", price: "50", priceTextId: "b2fa7762-a55f-4654-b3ba-8f7ff2c0ddf6")
{
    protected override string MissingPropMessage => "Something went wrong";
}
