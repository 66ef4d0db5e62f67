using Vyx2.Account;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Calculates the time until a greeting can be sent again.</summary>
public static class GreetingWait
{
    /// <summary>Returns the time left; negative once it is over. Free greetings have one waiting time for all receivers.</summary>
    public static TimeSpan Until(ISpecialGreeting greeting, Profile receiver)
    {
        var key = greeting.Cost < 1 ? Current.Profile?.Id : receiver.Id;
        return greeting.CooldownCache.TryGetValue(key ?? "", out var end) ? end.ToUniversalTime() - App.Clock.UtcNow : TimeSpan.Zero;
    }
}
