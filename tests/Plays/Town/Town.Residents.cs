using Engine;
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

    /// <summary>
    /// The same for a child of nine years whose parents have not been asked. <c>town.Backend</c> can answer for them.
    /// </summary>
    public Player Child(string name, bool onPhone = false) => Newcomer(name, onPhone).SignsUp().StandsIn().Does(async () =>
    {
        var privacy = ServiceLocator.GetInstance<IPrivacyController>();
        await privacy.GetUnderageForYearOfBirth(App.Clock.UtcNow.Year - 9, default);
        await privacy.GetUnderageForMonthOfBirth(5, default);
        await Controllers.Get<RegistrationController>().RegisterUser(new RegistrationData { Username = name, Password = Player.Password }, default);
    }).Clicks("Later").DoesNotSee("has to say yes");
}
