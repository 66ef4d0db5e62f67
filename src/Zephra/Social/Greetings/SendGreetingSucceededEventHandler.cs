using Zephra.UI;

namespace Zephra.Social;

/// <summary>The framework shows nothing of a greeting that was sent; a game replaces this.</summary>
public class SendGreetingSucceededEventHandler(IViewManager viewManager) : IEventHandler<SendGreetingSucceededEvent>
{
    protected IViewManager ViewManager { get; } = viewManager;

    public virtual void Execute(SendGreetingSucceededEvent e)
    {
    }
}
