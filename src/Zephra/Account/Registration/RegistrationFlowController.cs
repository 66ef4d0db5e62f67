/*
 * Tells its listeners how a registration ended, either when OnSucces or OnCancelled is called or
 * when a permissions update shows that the player is registered. Both ways run through End, which
 * also drops the subscription made in the constructor.
 */
namespace Zephra.Account;

/// <summary>Notifies its listeners when a guest has completed or cancelled his registration.</summary>
public sealed class RegistrationFlowController : BaseController
{
    private readonly IPrivacyService privacyService = ServiceLocator.GetInstance<IPrivacyService>();

    public RegistrationFlowController() => privacyService.PermissionsUpdated += OnPermissionsUpdated;

    public event Action? RegistrationCompleted;

    public event Action? RegistrationCancelled;

    public void OnSucces() => End(RegistrationCompleted);

    public void OnCancelled() => End(RegistrationCancelled);

    private void End(Action? receivers)
    {
        Receivers.Tell(receivers, static receiver => receiver());
        privacyService.PermissionsUpdated -= OnPermissionsUpdated;
    }

    private void OnPermissionsUpdated()
    {
        // Unsubscribes before the check starts, so that another update can't start a second check
        // while this one waits.
        privacyService.PermissionsUpdated -= OnPermissionsUpdated;
        EndIfRegistered().Detach("It is not known whether the player is registered");
    }

    private async Task EndIfRegistered()
    {
        if (await privacyService.UserCompletedRegistration(DataModels.Get<UserSession>().CancellationToken))
            OnSucces();
    }
}
