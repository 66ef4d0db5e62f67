/*
 * Gives the shop system a new ConversationShopHandler on each call.
 */
using Vyx2.Shops;

namespace Vyx2.Quests.Seasons;

public sealed class ConversationShopHandlerFactory : ShopHandlerFactoryBase
{
    public override ShopHandlerBase CreateShopHandler() => new ConversationShopHandler();
}
