namespace Zephra.UI;

/// <summary>Does nothing by itself; a game with a loading screen derives from it to show the progress.</summary>
public class GameProgressEventHandler : IEventHandler<GameProgressEvent>
{
    public virtual void Execute(GameProgressEvent e)
    {
    }
}
