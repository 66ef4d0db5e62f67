/*
 * Picks the shop and conversation, directly or through remote configuration keys, and applies each
 * one that is not empty. Any gender other than "Boy" gets the girl shop.
 */
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Quests;

namespace Vyx2.Rooms;

public sealed class OpenConversationHandler : ActionHandler<OpenConversationAction>
{
    protected override void Act()
    {
        var isBoy = AvatarGender.GetGender() == "Boy";
        var (shop, conversation) = action.UseRemoteConfig
            ? (Read(isBoy ? action.BoyShopConfigIdRemoteConfigKey : action.GirlShopConfigIdRemoteConfigKey), Read(action.ConversationIdRemoteConfigKey))
            : (isBoy ? action.BoyShopConfigId : action.GirlShopConfigId, action.ConversationId);
        // Set before the popup opens. An empty value keeps the shop that was set earlier.
        if (!string.IsNullOrEmpty(shop))
            PhysicalShop.ShopConfigId = shop;
        if (!string.IsNullOrEmpty(conversation))
            ConversationPopup.ShowConversation(conversation);
        Finish();
    }

    /// <summary>
    /// A null or unknown key is reported and gives null, which Act then skips.
    /// </summary>
    private static string? Read(string? key)
    {
        if (key is not null && RemoteConfigData.TryGetValue(key, out string? value))
            return value;

        Report.Error($"{key} was not found in the remote configuration");
        return null;
    }
}
