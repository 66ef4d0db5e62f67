/*
 * Carries one service record, which ProfileManager.Merge copies into the player's shared Profile.
 */
namespace Zephra.Social;

/// <summary>A profile in the answer to a request for many profiles.</summary>
public sealed class ProfileData
{
    public string? Id { get; set; }

    public string? Name { get; set; }

    public string? Culture { get; set; }

    /// <summary>
    /// Null leaves the level already known in the shared profile unchanged, whereas 0 would
    /// overwrite it.
    /// </summary>
    public int? Level { get; set; }

    public AvatarData? Avatar { get; set; }

    public MembershipData? Membership { get; set; }

    public sealed class AvatarData
    {
        public string? GameId { get; set; }

        public string? Face { get; set; }

        public string? Full { get; set; }
    }

    public sealed class MembershipData
    {
        public string? LastTierExpiry { get; set; }
    }
}
