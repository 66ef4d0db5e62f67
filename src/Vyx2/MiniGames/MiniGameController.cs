using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>Runs a game between several players.</summary>
public abstract class MiniGameController : Component
{
    public abstract void ShowUsersChatMessage(ChatFeedUserMessage message);
}
