namespace Zephra.Analytics;

[TypeName("pr_co")]
public sealed class ContextZephraProfile : QuillfenBaseContext
{
    public string? ProfileId { get; set; }

    public string? ProfileName { get; set; }

    /// <summary>The player's country.</summary>
    public string? ProfileDomain { get; set; }

    public string? ProfileCreationTimestamp { get; set; }

    public uint HashedId { get; set; }

    /// <summary>Null for a player who was never a member.</summary>
    public string? MembershipExpiryTimestamp { get; set; }

    public int FriendCount { get; set; }

    public int FriendsOnline { get; set; }
}
