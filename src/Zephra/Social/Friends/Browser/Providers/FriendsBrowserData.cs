namespace Zephra.Social;

/// <summary>One page of profiles or of <see cref="FriendsBrowserRelationObject"/>s. A next page of 0 means that there are no more pages.</summary>
public sealed record FriendsBrowserData(int NextPage, IReadOnlyList<object>? Entries);
