using Vyx2.Account;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Reports that a friend has greeted the player, and the rewards that the player has received for that.</summary>
public sealed class ActivityBarGreetingPayload(string activityType, PresenceNotificationRewardEarnedPayload reward)
    : ActivityBarPayload(activityType, reward.SourceProfileId, IconStyle)
{
    public const string IconStyle = "4cd5dabe-f378-4de5-b97c-057a726d0b09";

    public string GreetingSubType { get; } = reward.SubType ?? "";

    public int FameReceived { get; } = (int)reward.Xp;

    public int SoftCurrencyReceived { get; } = (int)(reward.CurrencyRewards?.GetValueOrDefault(Currencies.Soft) ?? 0);

    /// <summary>Returns the seconds until the player can greet back; 0 if he can do so now or if the time is unknown.</summary>
    public async Task<int> GetNextGreetingSecondsRemaining(Profile sender, CancellationToken ct)
    {
        try
        {
            var ownLevel = Current.Profile?.Level ?? 1;
            var greetings = await ServiceLocator.GetInstance<IGreetingController>().GetGreetingDefinitions(sender.Level, ownLevel, ct);
            if (greetings.Find(greeting => greeting.Id == GreetingSubType) is { } answer)
                return (int)Math.Ceiling(GreetingWait.Until(answer, sender).TotalSeconds);

            Report.Error("[ActivityBarGreetingPayload] No greeting definition found for " + GreetingSubType);
        }
        catch (ServiceException)
        {
            // If the answer comes too early, the server refuses it.
        }

        return 0;
    }
}
