/*
 * Tells listeners that a membership was updated or has ended, and whose.
 */
using Zephra.Social;

namespace Zephra.Shops;

public sealed class MembershipEvent(MembershipEventType type, Profile? profile) : EventBase
{
    public MembershipEventType Type { get; } = type;

    public Profile? Profile { get; } = profile;
}
