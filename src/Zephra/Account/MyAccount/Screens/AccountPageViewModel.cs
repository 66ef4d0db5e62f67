using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A screen that shows the name of the account that it is about.</summary>
public abstract class AccountPageViewModel(ILocalizationManager texts) : ViewModel
{
    public string UserName
    {
        get;
        private set => SetField(ref field, value);
    } = "";

    public string MemberSince
    {
        get;
        private set => SetField(ref field, value);
    } = "";

    protected void Describe(IAccount account) => (UserName, MemberSince) = (account.Name, account.Created.ToLocalTime().ToString("MMMM yyyy", texts.WordsCulture));
}
