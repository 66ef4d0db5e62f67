using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The scene of the game that the player is in.</summary>
public sealed class SceneData : DataModelBase
{
    public SceneContextBase? SceneContext { get; set; }
}
