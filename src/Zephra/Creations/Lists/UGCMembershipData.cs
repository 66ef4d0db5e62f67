/*
 * Carries a player's VIP state and the membership's expiry as text.
 */
namespace Zephra.Creations;

public sealed record UGCMembershipData(bool IsVip, string? LastTierExpiry);
