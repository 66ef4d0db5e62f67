using Vyx2.Account;
using Zephra.Account;

namespace Vyx2.Shops;

public static class VIPUtils
{
    public const string RegisterToBecomeVIPKey = "VYX2_PREREGISTRATION_VIP";

    /// <summary>Asks a guest to register instead of buying. Returns false if the player is no guest.</summary>
    public static bool TriggerRegistrationIfRequired(string productId)
    {
        if (Current.Profile?.IsGuest() != true)
            return false;

        Managers.AnalyticsPathManager.TraversePath("registration", "vip_" + productId, "client");
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = RegisterToBecomeVIPKey }));
        return true;
    }
}
