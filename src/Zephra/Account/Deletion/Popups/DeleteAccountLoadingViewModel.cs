/*
 * Shows the deletion popup in its loading state, under the same header as the VIP warning.
 */
using Zephra.Assets;
using Zephra.Shops;

namespace Zephra.Account;

public sealed class DeleteAccountLoadingViewModel : VipPopupViewModelBase
{
    public DeleteAccountLoadingViewModel(ILocalizationManager texts, IEventBus eventBus)
        : base(texts, eventBus) => IsLoading = true;

    protected override string HeaderKey => "ZEP_UNSUBSCRIBE_ARE_YOU_SURE_TITLE";
}
