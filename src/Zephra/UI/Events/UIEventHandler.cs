/*
 * Opens screens through UIController, which first closes the one it opened last, but closes or
 * reveals them directly through UIManager.
 */
namespace Zephra.UI;

public class UIEventHandler : IEventHandler<UIEvent>
{
    public void Execute(UIEvent e)
    {
        switch (e.Type)
        {
            case UIEventType.SHOW:
                HandleShowUI(e);
                break;
            case UIEventType.CLOSE:
                HandleCloseUI(e.Id);
                break;
            case UIEventType.SET_VISIBLE:
                // Opens nothing: if no instance with that id is found, the event has no effect.
                Managers.UIManager.GetFirstInstanceOf(e.Id)?.Show(withTransition: true);
                break;
        }
    }

    protected virtual void HandleCloseUI(string id) => Managers.UIManager.GetFirstInstanceOf(id)?.Close();

    protected virtual void HandleShowUI(UIEvent e) => Controllers.Get<UIController>().ChangeTopUI(e.Id);
}
