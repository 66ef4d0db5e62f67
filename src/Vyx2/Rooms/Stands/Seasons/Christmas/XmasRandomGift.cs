/*
 * Sets up a random carriables shop at price 50 with its own missing-prop message.
 */
namespace Vyx2.Rooms;

public sealed class XmasRandomGift() : CarriablesRandomShopBase("chatworld_shop_xmas_random", price: "50", priceTextId: "e52fe418-4c04-4e47-a81d-70c5437a2a14")
{
    protected override string MissingPropMessage => "Something went wrong";
}
