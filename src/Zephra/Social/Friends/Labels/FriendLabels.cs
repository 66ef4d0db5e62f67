namespace Zephra.Social;

/// <summary>The labels that two friends can agree on.</summary>
public static class FriendLabels
{
    public const string BestFriends = "bestFriends";
    public const string SweetHearts = "sweetHearts";
}
