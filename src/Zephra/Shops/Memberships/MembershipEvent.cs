using Zephra.Social;

namespace Zephra.Shops;

public enum MembershipEventType
{
    MEMBERSHIP_UPDATED = 0,
}

public sealed class MembershipEvent(MembershipEventType type, Profile? profile) : EventBase
{
    public MembershipEventType Type { get; } = type;

    public Profile? Profile { get; } = profile;
}
