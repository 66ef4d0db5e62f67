using Zephra.Account;

namespace Vyx2.Account;

internal static class PreRegistration
{
    /// <summary>Friends only make sense for those who will come back. Who is registered sees nothing.</summary>
    public static void OfferForFriends() => EventBus.Instance.Publish(new RegistrationEvent(
        RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = "VYX2_PREREGISTRATION_FRIENDS" }));
}
