using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The current scene of the game.</summary>
public sealed class SceneData : DataModelBase
{
    public SceneContextBase? SceneContext { get; set; }

    /// <summary>The room's scene context. Null on game stages, in editors, and if a room is only displayed.</summary>
    public ChatRoomSceneContext? Room => SceneContext as ChatRoomSceneContext;

    /// <summary>The viewer of a player's creation that was created last, while it exists.</summary>
    public UGCViewer? LastViewer { get; set; }

    public ChatRoomController? CurrentChatRoom => CurrentMultiplayerChatRoom.Value;
}
