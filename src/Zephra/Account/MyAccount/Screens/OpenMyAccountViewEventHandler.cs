/*
 * Loads the account and then opens its screen, whose view model fetches the remaining details by
 * itself.
 */
using Zephra.Analytics;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

public sealed class OpenMyAccountViewEventHandler(
    IViewManager viewManager,
    IPersonalDetailsController personalDetails,
    IAccountController accounts,
    IEventBus eventBus,
    IAnalyticsPathManager paths,
    ILocalizationManager texts) : IEventHandler<OpenMyAccountViewEvent>
{
    public void Execute(OpenMyAccountViewEvent e) => Open().Detach("The account was not shown");

    private async Task Open()
    {
        // Recorded before the request, so the analytics path counts the step even if the account
        // cannot be loaded.
        paths.TraverseEmailRegistration(QuillfenPathConstants.STEP_MY_ACCOUNT);
        var account = await accounts.GetMyAccount(CancellationToken.None);
        // Creating the view model already starts requests, because its constructor loads the
        // personal details.
        viewManager.OpenInFront<MyAccountView>("zep_options_my_account").Show(() => new MyAccountViewModel(account, personalDetails, texts, eventBus));
    }
}
