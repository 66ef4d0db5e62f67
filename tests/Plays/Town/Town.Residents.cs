using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

public sealed partial class Town
{
    /// <summary>Somebody who has an avatar, may chat and stands in the plaza. He does not go through the questions of the registration.</summary>
    public Player Registered(string name, bool onPhone = false) => Newcomer(name, onPhone).SignsUp().StandsIn().Does(async () =>
    {
        var (registration, privacy) = (Controllers.Get<RegistrationController>(), ServiceLocator.GetInstance<IPrivacyController>());
        await privacy.GetUnderageForYearOfBirth(1999, default);
        await registration.AcceptTerms(default);
        await registration.RegisterUser(new RegistrationData { Username = name, Password = Player.Password }, default);

        // The chat bar asks again when it is told, and guests may not chat.
        await privacy.UpdatePrivacyState(default);
    }).Clicks("OK").DoesNotSee("Your avatar is yours now").Waits(0.3);
}
