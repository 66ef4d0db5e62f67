using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>A friend has greeted the player, and what that has brought him.</summary>
public sealed class ActivityBarGreetingPayload(string activityType, PresenceNotificationRewardEarnedPayload reward)
    : ActivityBarPayload(activityType, reward.SourceProfileId, IconStyle)
{
    public const string IconStyle = "4cd5dabe-f378-4de5-b97c-057a726d0b09";

    public string? GreetingSubType { get; } = reward.SubType;

    public int FameReceived { get; } = (int)reward.Xp;

    public int SoftCurrencyReceived { get; } = (int)(reward.CurrencyRewards?.GetValueOrDefault("soft") ?? 0);
}
