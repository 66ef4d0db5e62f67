using Zephra.UI;

namespace Zephra.Social;

/// <summary>Does nothing by default; a game can override it to show that the greeting was sent.</summary>
public class SendGreetingSucceededEventHandler(IViewManager viewManager) : IEventHandler<SendGreetingSucceededEvent>
{
    protected IViewManager ViewManager { get; } = viewManager;

    public virtual void Execute(SendGreetingSucceededEvent e)
    {
    }
}
