namespace Vyx2.Rooms;

/// <summary>A feature that covers the whole room.</summary>
public interface IChatroomOverlayFeature
{
    bool RequiresCameraClearing { get; }

    /// <summary>Whether the room's screens are closed when this feature opens.</summary>
    bool RequresUISwitch { get; }

    /// <summary>Whether the player is disconnected from the room while this feature is open.</summary>
    bool CausesDisconnect { get; }
}
