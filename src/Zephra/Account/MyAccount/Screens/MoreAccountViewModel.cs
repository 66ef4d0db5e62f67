/*
 * Turns the buttons of the further account screen into events; name and date are empty strings
 * until WithContext has supplied the account.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class MoreAccountViewModel(ILocalizationManager texts, IEventBus eventBus) : AccountPageViewModel(texts)
{
    public MoreAccountViewModel WithContext(IAccount account)
    {
        Describe(account);
        return this;
    }

    public void DeleteAccount() => eventBus.Publish(new OpenDeleteAccountEvent());

    public void OpenMyAccount() => eventBus.Publish(new OpenMyAccountViewEvent());
}
