namespace Zephra.Social;

/// <summary>One request for a label, with the friend whom it is from or for.</summary>
public sealed record FriendsBrowserRelationObject(Profile Profile, LabelRelationObject LabelRelationObject);
