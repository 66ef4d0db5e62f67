using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The scene of the game that the player is in.</summary>
public sealed class SceneData : DataModelBase
{
    public SceneContextBase? SceneContext { get; set; }

    /// <summary>None on stages and in editors, and where a room is only looked at.</summary>
    public ChatRoomSceneContext? Room => SceneContext as ChatRoomSceneContext;

    /// <summary>The viewer of a creation that woke up last, for as long as it lives.</summary>
    public UGCViewer? LastViewer { get; set; }

    public ChatRoomController? CurrentChatRoom => CurrentMultiplayerChatRoom.Value;
}
