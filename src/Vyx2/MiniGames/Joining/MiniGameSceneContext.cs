using Vyx2.Rooms;

namespace Vyx2.MiniGames;

/// <summary>The root of a scene that contains the stage of a game.</summary>
public sealed class MiniGameSceneContext : VyxSceneContext
{
    [Authored]
    public MiniGameController? Controller { get; private set; }
}
