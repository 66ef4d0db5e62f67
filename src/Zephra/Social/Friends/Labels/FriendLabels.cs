namespace Zephra.Social;

/// <summary>What two friends can agree to be to each other.</summary>
public static class FriendLabels
{
    public const string BestFriends = "bestFriends";
    public const string SweetHearts = "sweetHearts";
}
