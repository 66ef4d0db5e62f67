using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>The browser covers a room, but the player stays in it.</summary>
public sealed class UgcBrowserChatroomOverlayFeature : IChatroomOverlayFeature
{
    public bool RequiresCameraClearing => true;

    public bool RequresUISwitch => false;

    public bool CausesDisconnect => false;
}
