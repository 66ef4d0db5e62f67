using Zephra.Account;

namespace Zephra.Social;

/// <summary>Friends only make sense for those who will come back.</summary>
public static class FriendsGate
{
    /// <summary>Whether the player is registered; a guest is offered to register.</summary>
    public static async Task<bool> Pass(CancellationToken ct)
    {
        if (await ServiceLocator.GetInstance<IPrivacyController>().UserCompletedRegistration(ct))
            return true;

        OfferRegistration();
        return false;
    }

    /// <summary>Who is registered sees nothing.</summary>
    public static void OfferRegistration() => EventBus.Instance.Publish(new RegistrationEvent(
        RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = "VYX2_PREREGISTRATION_FRIENDS" }));
}
