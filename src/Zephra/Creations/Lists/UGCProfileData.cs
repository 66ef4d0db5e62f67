/*
 * Describes a creation's owner; each part may be null.
 */
using Zephra.Social;

namespace Zephra.Creations;

public sealed record UGCProfileData(string? Name, string? Culture, string? Id, UGCMembershipData? Membership, AvatarGraphData? Avatar);
