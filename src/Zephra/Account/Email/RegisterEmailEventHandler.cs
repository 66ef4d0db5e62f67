namespace Zephra.Account;

public abstract class RegisterEmailEventHandler : IEventHandler<RegisterEmailEvent>
{
    public void Execute(RegisterEmailEvent e)
    {
        if (e.Type == RegisterEmailEvent.EventType.OPEN_EMAIL_REGISTRATION)
            HandleOpenEmailRegistration();
    }

    /// <summary>Called if the player has no e-mail address yet and is allowed to register one.</summary>
    protected abstract void HandleCanRegisterEmail();

    protected abstract void HandleOpenEmailRegistration();
}
