using Zephra.Account;

namespace Zephra.Social;

/// <summary>Allows friendships only for registered players, because guests may never come back.</summary>
public static class FriendsGate
{
    /// <summary>Whether the player is registered. If not, suggests that he registers.</summary>
    public static async Task<bool> Pass(CancellationToken ct)
    {
        if (await ServiceLocator.GetInstance<IPrivacyController>().UserCompletedRegistration(ct))
            return true;

        OfferRegistration();
        return false;
    }

    /// <summary>Suggests to a guest that he registers; does nothing for registered players.</summary>
    public static void OfferRegistration() => EventBus.Instance.Publish(new RegistrationEvent(
        RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = "VYX2_PREREGISTRATION_FRIENDS" }));
}
