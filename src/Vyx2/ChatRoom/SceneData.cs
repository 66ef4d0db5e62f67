using Zephra.Scenes;
using Zephra.Session;

namespace Vyx2.ChatRoom;

/// <summary>The scene of the game that the player is in.</summary>
public sealed class SceneData : DataModelBase
{
    public SceneContextBase? SceneContext { get; set; }
}
