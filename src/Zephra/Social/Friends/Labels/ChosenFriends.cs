namespace Zephra.Social;

/// <summary>A friend with the labels that he has.</summary>
public sealed record ChosenFriends(string ProfileId, FriendLabel[]? Labels);
