using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>What the popup about a membership says; a text that is null hides its part.</summary>
/// <remarks>The view reads the values once, when it gets the model: fill them before.</remarks>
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

    /// <summary>Is read before the constructor of a derived class has run.</summary>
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

    /// <summary>A date without a zone is UTC. The player reads his own.</summary>
    protected void DescribeDate(string key, DateTime date) => (TextBody1, TextDate) = (Texts.Translate(key), date.ToLocalTime().ToString("d", Texts.FormattingCulture));

    protected void DescribeRenewal(ISubscription subscription)
    {
        TextSubscriptionType = PackageId.ContentIdLocaleLookup.TryGetValue(subscription.PackageId, out var key) ? Texts.Translate(key) : null;
        DescribeDate("ZEP_VIP_RENEWAL_ON", subscription.NextRenewalDate);
    }
}
