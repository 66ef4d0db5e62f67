namespace Zephra.Social;

/// <summary>A friend with one label request that he has sent or received.</summary>
public sealed record FriendsBrowserRelationObject(Profile Profile, LabelRelationObject LabelRelationObject);
