/*
 * Sets up a random carriables shop at price 80.
 */
namespace Vyx2.Rooms;

public sealed class EasterRandomEgg() : CarriablesRandomShopBase("chatworld_shop_easter22_random", price: "80", "re52fe418-4c04-4e47-a81d-70c5437a2a14");
