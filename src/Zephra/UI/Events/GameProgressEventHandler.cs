namespace Zephra.UI;

/// <summary>The framework shows no progress; a game with a loading screen does.</summary>
public class GameProgressEventHandler : IEventHandler<GameProgressEvent>
{
    public virtual void Execute(GameProgressEvent e)
    {
    }
}
