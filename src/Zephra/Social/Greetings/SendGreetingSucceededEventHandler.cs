using Zephra.UI;

namespace Zephra.Social;

/// <summary>The framework shows nothing of a greeting that was sent; a game replaces this.</summary>
public class SendGreetingSucceededEventHandler(IViewManager viewManager, ILogIt logIt) : IEventHandler<SendGreetingSucceededEvent>
{
    protected IViewManager ViewManager { get; } = viewManager;

    protected ILogIt LogIt { get; } = logIt;

    public virtual void Execute(SendGreetingSucceededEvent e)
    {
    }
}
