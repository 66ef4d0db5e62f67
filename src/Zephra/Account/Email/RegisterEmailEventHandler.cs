namespace Zephra.Account;

public abstract class RegisterEmailEventHandler : IEventHandler<RegisterEmailEvent>
{
    public void Execute(RegisterEmailEvent e)
    {
        if (e.Type == RegisterEmailEvent.EventType.OPEN_EMAIL_REGISTRATION)
            HandleOpenEmailRegistration();
    }

    /// <summary>The player has no address yet, and may give one.</summary>
    protected abstract void HandleCanRegisterEmail();

    protected abstract void HandleOpenEmailRegistration();
}
