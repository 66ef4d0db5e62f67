using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>Follows the player on the game's paths. Where he came from is what the path remembers.</summary>
public static class QuillfenPathEventHandler
{
    public static void Send(string name, string destination) =>
        Managers.AnalyticsPathManager.TraversePath(name, destination, QuillfenPathConstants.CLIENT_SOURCE_GAME);

    /// <summary>The player lacks the currency for what he wants to buy.</summary>
    public static void SendCurrencyGatePathShopToVIP(string itemCurrency) => Send(
        QuillfenPathConstants.PATH_VIP,
        (itemCurrency == "hard" ? QuillfenFeatureName.not_enough_diamonds_popup : QuillfenFeatureName.not_enough_glintcoins_popup).ToString());

    /// <summary>Only members can buy what the player wants.</summary>
    public static void SendVipGatePathShopToVIP() => Send(QuillfenPathConstants.PATH_VIP, nameof(QuillfenFeatureName.only_vip_purchase_popup));
}
