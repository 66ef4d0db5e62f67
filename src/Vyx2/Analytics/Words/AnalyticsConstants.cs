namespace Vyx2.Analytics;

/// <summary>The names of the moments that <see cref="VYX2Analytics"/> is told of.</summary>
public static class AnalyticsConstants
{
    public const string BuyItems = "Buy Items";
    public const string BuySubscription = "Buy Subscription";
    public const string BuyTopUp = "Buy TopUp";
    public const string JoinRoom = "Join Room";
}
