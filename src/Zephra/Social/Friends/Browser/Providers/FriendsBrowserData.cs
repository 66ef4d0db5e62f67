namespace Zephra.Social;

/// <summary>One page of profiles or of <see cref="FriendsBrowserRelationObject"/>s; a next page of 0 says that it is the only one.</summary>
public sealed record FriendsBrowserData(int NextPage, IReadOnlyList<object>? Entries);
