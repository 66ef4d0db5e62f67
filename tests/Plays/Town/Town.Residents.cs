using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

public sealed partial class Town
{
    /// <summary>Somebody who has an avatar, may chat and stands in the plaza.</summary>
    public Player Registered(string name, bool onPhone = false) => Newcomer(name, onPhone).SignsUp().StandsIn().Does(() =>
    {
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = "VYX2_PREREGISTRATION_CHAT" }));
        return Task.CompletedTask;
    }).Registers().DoesNotSee("Your avatar is yours now").Waits(0.3);
}
