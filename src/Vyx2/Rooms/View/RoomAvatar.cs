using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>A player in a room.</summary>
public abstract class RoomAvatar : Component
{
    /// <summary>A little above the head, in the world.</summary>
    public abstract Vector3 HeadPosition { get; }
}
