namespace Zephra.Social;

/// <summary>A friend with his labels, such as "best friend".</summary>
public sealed record ChosenFriends(string ProfileId, FriendLabel[]? Labels);
