using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>The entry point of a scene in which players meet.</summary>
public class ChatRoomSceneContext : UGCSceneContext
{
    public RoomViewer? RoomViewer => Viewer as RoomViewer;

    public ChatRoomController Controller { get; set; } = null!;

    public ChatRoomOverlayController OverlayController { get; set; } = null!;
}
