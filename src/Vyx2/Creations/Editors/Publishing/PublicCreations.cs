using Vyx2.Account;
using Zephra.Account;
using Zephra.Analytics;

namespace Vyx2.Creations;

/// <summary>Checks whether the player has to register before he can publish for everybody.</summary>
internal static class PublicCreations
{
    public static async Task<bool> NeedRegistration(CancellationToken token) =>
        Current.Profile!.IsGuest() || !await DataModels.Get<UserStateModel>().IsUserRegistered(token);

    public static void OfferRegistration(string location, string reason)
    {
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, location, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = reason }));
    }
}
