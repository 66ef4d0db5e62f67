using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Shows beside a player whether he is a VIP.</summary>
public interface IMembershipStatusRenderer
{
    string? GetProfileId();

    void RenderVip(Membership membership);
}
