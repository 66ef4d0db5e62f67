/*
 * Answers a QUIT event with a popup and quits only when its accept button is pressed. Execute
 * ignores other types and does not wait for the player's answer. Subclasses can replace the popup
 * by overriding HandleQuit.
 */
namespace Zephra.UI;

public class InputEventHandler : IEventHandler<InputEvent>
{
    public void Execute(InputEvent e)
    {
        if (e.Type == InputEventType.QUIT)
            HandleQuit();
    }

    protected virtual void HandleQuit() => GenericPopupBuilder.Create()
        .WithHeader("ZEP_QUIT_GAME_TITLE")
        .WithBody("ZEP_DO_YOU_WANT_TO_QUIT")
        .WithAcceptButton("YES", _ => ApplicationQuitter.Quit())
        .WithDeclineButton("CANCEL")
        .WithCloseOnOverlayClick()
        .Build()
        .Open("Front", PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The player was not asked whether he wants to quit");
}
