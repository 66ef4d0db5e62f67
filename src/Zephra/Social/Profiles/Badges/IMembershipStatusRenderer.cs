namespace Zephra.Social;

/// <summary>Shows beside a player whether he is a VIP.</summary>
public interface IMembershipStatusRenderer : IProfileParameterRenderer
{
    void RenderVip(Membership membership);
}
