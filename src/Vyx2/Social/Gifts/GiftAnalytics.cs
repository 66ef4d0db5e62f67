/*
 * Reports sent and received gifts to analytics, after looking up the other player's level and
 * setting him as the context of the event.
 */
using System.Globalization;
using Vyx2.Analytics;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Social;

internal static class GiftAnalytics
{
    public static void Sent(Profile receiver, string? itemId) => SendQuillfenEvent("send", receiver, itemId).Detach("Analytics was not told of a gift");

    public static void Received(Profile giver, string? itemId) => SendQuillfenEvent("receive", giver, itemId).Detach("A received gift was not reported");

    private static async Task SendQuillfenEvent(string action, Profile other, string? itemId)
    {
        // Without an answer the level is null, and the event is still created.
        var answer = await new GetProfileExperienceRequest(other.Id!).TrySend(CancellationToken.None);
        QuillfenVYX2Setup.SetUserInteractionContext(other, answer?.Experience?.Level.ToString(CultureInfo.InvariantCulture));
        QuillfenEntityActionHandler.CreateEvent("gift", action, itemId);
    }
}
