using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Declares that the browser covers the room while the player stays in it.</summary>
public sealed class UgcBrowserChatroomOverlayFeature : IChatroomOverlayFeature
{
    public bool RequiresCameraClearing => true;

    public bool RequresUISwitch => false;

    public bool CausesDisconnect => false;
}
