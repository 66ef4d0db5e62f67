namespace Zephra.Social;

/// <summary>Shows beside a player whether he is online.</summary>
public interface IOnlineStatusRenderer : IProfileParameterRenderer
{
    void RenderOnlineStatus(bool isOnline);
}
