/*
 * Collects the privacy policy, the player's age status and his trust level for the popup about
 * unknown words. Execute is the entry point and deals with failures, while
 * ExecuteWithPrivacyController does the work and lets exceptions pass.
 */
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

public sealed class FilteredWordsTooltipReadMoreEventHandler(
    IPermissionsService permissionsService, IViewManager viewManager, IPrivacyController privacyController) : IEventHandler<FilteredWordsTooltipReadMoreEvent>
{
    private readonly ILocalizationManager localizationManager = Managers.LocalizationManager;

    /// <summary>
    /// Nobody can await an async void method, so its exceptions must be caught here.
    /// </summary>
    public async void Execute(FilteredWordsTooltipReadMoreEvent e)
    {
        try
        {
            await ExecuteWithPrivacyController(DataModels.Get<UserSession>().CancellationToken);
        }
        catch (OperationCanceledException)
        {
            // The player has signed out meanwhile.
        }
        catch (ServiceException)
        {
            ServiceLocator.GetInstance<IEventBus>().Publish(new GenericErrorPopupEvent());
        }
        catch (Exception failure)
        {
            Report.Exception(failure, "The rules for unknown words could not be shown");
        }
    }

    public async Task ExecuteWithPrivacyController(CancellationToken ct)
    {
        // Not awaited yet, so that the trust level can be requested meanwhile.
        var privacyState = privacyController.GetPrivacyState(ct);
        var trustLevel = await permissionsService.GetTrustLevel(ct);
        var policy = (await privacyState).LegalState.Policy;
        var isUnderage = await privacyController.UserIsUnderage(ct);
        // The popup opens only after all data has arrived, so a failed request leaves no empty
        // popup behind. If no view comes back, nothing is shown.
        if (await viewManager.OpenSafetyPopupAsync("Front", persistent: false, ct) is { } view)
            view.ViewModel = new FilteredWordsTooltipReadMoreViewModel(policy.Scheme == LegalScheme.Coppa, isUnderage, policy.MinAge, trustLevel, localizationManager);
    }
}
