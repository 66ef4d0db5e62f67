namespace Zephra.Shops;

/// <summary>Shows beside a player whether he is online.</summary>
public interface IOnlineStatusRenderer : IProfileParameterRenderer
{
    void RenderOnlineStatus(bool isOnline);
}
