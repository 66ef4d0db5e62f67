using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The texts and buttons of the membership popup. An element whose text is null is hidden.</summary>
/// <remarks>Set all values before the view gets this model, because the view reads them only once.</remarks>
public abstract class VipPopupViewModelBase : ViewModel
{
    public const string CORNER_DECO_STYLE_NAME = "my_vip_corner_deco";

    protected VipPopupViewModelBase(ILocalizationManager texts, IEventBus eventBus)
    {
        (Texts, EventBus) = (texts, eventBus);
        TextHeader = texts.Translate(HeaderKey);
    }

    public bool ShowCornerDeco { get; set; } = true;

    public string CornerDecoStyleName { get; set; } = CORNER_DECO_STYLE_NAME;

    public string? TextHeader { get; set; }

    public string? TextSubscriptionType { get; set; }

    public string? TextMainContentTitle { get; set; }

    public string? TextBody1 { get; set; }

    public string? TextDate { get; set; }

    public string? TextDisclaimer { get; set; }

    public string? TextButtonPositive { get; set; }

    public string? TextButtonNegative { get; set; }

    public string? TextLinkButton { get; set; }

    public bool ShowBackButton { get; set; } = true;

    public bool IsLoading { get; set; }

    protected ILocalizationManager Texts { get; }

    protected IEventBus EventBus { get; }

    /// <summary>The header's localization key. The base constructor reads it, before the derived class's constructor has run.</summary>
    protected virtual string HeaderKey => "ZEP_MY_VIP_TITLE";

    public virtual void PositiveAction()
    {
    }

    public virtual void NegativeAction()
    {
    }

    public virtual void LinkAction()
    {
    }

    public virtual void BackAction()
    {
        EventBus.Publish(new ShowMyAccountEvent());
        Close();
    }

    /// <summary>Shows a date in the player's own time zone. A date without a time zone is read as UTC.</summary>
    protected void DescribeDate(string key, DateTime date) => (TextBody1, TextDate) = (Texts.Translate(key), date.ToLocalTime().ToString("d", Texts.FormattingCulture));

    protected void DescribeRenewal(ISubscription subscription)
    {
        TextSubscriptionType = PackageId.ContentIdLocaleLookup.TryGetValue(subscription.PackageId, out var key) ? Texts.Translate(key) : null;
        DescribeDate("ZEP_VIP_RENEWAL_ON", subscription.NextRenewalDate);
    }
}
