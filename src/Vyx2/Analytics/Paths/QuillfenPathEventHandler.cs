using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>
/// Reports the player's steps on the game's paths. The last place on each path is remembered, so that only the next one has to be
/// given.
/// </summary>
public static class QuillfenPathEventHandler
{
    public static void Send(string name, string destination) =>
        Managers.AnalyticsPathManager.TraversePath(name, destination, QuillfenPathConstants.CLIENT_SOURCE_GAME);

    /// <summary>Reports that the player has too little currency for an item.</summary>
    public static void SendCurrencyGatePathShopToVIP(string itemCurrency) => Send(
        QuillfenPathConstants.PATH_VIP,
        (itemCurrency == "hard" ? QuillfenFeatureName.not_enough_diamonds_popup : QuillfenFeatureName.not_enough_glintcoins_popup).ToString());

    /// <summary>Reports that the player wants an item that only members can buy.</summary>
    public static void SendVipGatePathShopToVIP() => Send(QuillfenPathConstants.PATH_VIP, nameof(QuillfenFeatureName.only_vip_purchase_popup));
}
