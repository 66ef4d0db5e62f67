using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

public sealed partial class Town
{
    /// <summary>Somebody who has an avatar, may chat and stands in the plaza. He does not go through the questions of the registration.</summary>
    public Player Registered(string name, bool onPhone = false) => Newcomer(name, onPhone).SignsUp().StandsIn().Does(async () =>
    {
        var registration = Controllers.Get<RegistrationController>();
        await ServiceLocator.GetInstance<IPrivacyController>().GetUnderageForYearOfBirth(1999, default);
        await registration.AcceptTerms(default);
        await registration.RegisterUser(new RegistrationData { Username = name, Password = Player.Password }, default);
    }).Clicks("OK").DoesNotSee("Your avatar is yours now").Waits(0.3);
}
