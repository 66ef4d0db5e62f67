namespace Zephra.Account;

/// <summary>Tells how a guest's registration has ended.</summary>
public sealed class RegistrationFlowController : BaseController
{
    public event Action? RegistrationCompleted;

    public event Action? RegistrationCancelled;

    public void OnCompleted() => Receivers.Tell(RegistrationCompleted, static receiver => receiver());

    public void OnCancelled() => Receivers.Tell(RegistrationCancelled, static receiver => receiver());
}
