using Zephra.Account;

namespace Vyx2.Shops;

public static class VIPUtils
{
    /// <summary>Asks a guest to register instead of buying. Returns false if the player is no guest.</summary>
    public static bool TriggerRegistrationIfRequired(string productId)
    {
        if (AccountGate.IsOpen(Wish.Buy))
            return false;

        Managers.AnalyticsPathManager.TraversePath("registration", "vip_" + productId, "client");
        AccountGate.Offer(Wish.Buy);
        return true;
    }
}
