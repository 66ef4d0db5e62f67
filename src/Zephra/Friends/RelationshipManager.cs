using Zephra.Profiles;

namespace Zephra.Friends;

/// <summary>The player's friends, requests and blocks.</summary>
public sealed class RelationshipManager
{
    /// <summary>Null until they have been loaded.</summary>
    public IReadOnlyList<Profile>? FriendsList { get; set; }

    /// <summary>Undefined for everyone until the relationships have been loaded.</summary>
    public RelationshipState GetRelationshipState(string? profileId) => RelationshipState.Undefined;

    public void Reset() => FriendsList = null;
}
