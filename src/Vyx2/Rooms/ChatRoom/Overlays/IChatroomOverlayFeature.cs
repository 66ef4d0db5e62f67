namespace Vyx2.Rooms;

/// <summary>A feature that fills the screen over a room.</summary>
public interface IChatroomOverlayFeature
{
    bool RequiresCameraClearing { get; }

    /// <summary>Whether the room's screens are closed for it.</summary>
    bool RequresUISwitch { get; }

    /// <summary>Whether the player leaves the room while it is open.</summary>
    bool CausesDisconnect { get; }
}
