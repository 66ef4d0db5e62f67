namespace Vyx2.Analytics;

/// <summary>The moments that <see cref="VYX2Analytics"/> hears of.</summary>
public static class AnalyticsConstants
{
    public const string BuyItems = "Buy Items";
    public const string BuySubscription = "Buy Subscription";
    public const string BuyTopUp = "Buy TopUp";
    public const string JoinRoom = "Join Room";
}
