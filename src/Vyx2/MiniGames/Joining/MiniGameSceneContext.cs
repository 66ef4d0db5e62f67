using Vyx2.Rooms;

namespace Vyx2.MiniGames;

/// <summary>The root of a stage.</summary>
public sealed class MiniGameSceneContext : VyxSceneContext
{
    [Authored]
    public MiniGameController? Controller { get; private set; }
}
