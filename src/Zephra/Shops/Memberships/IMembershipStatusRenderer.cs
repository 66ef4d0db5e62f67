using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Shows beside a player whether he is a VIP.</summary>
public interface IMembershipStatusRenderer : IProfileParameterRenderer
{
    void RenderVip(Membership membership);
}
