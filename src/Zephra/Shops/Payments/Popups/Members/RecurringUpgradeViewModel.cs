/*
 * Tells the player when his VIP package renews and leads him to the help article on upgrading.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class RecurringUpgradeViewModel(ILocalizationManager texts, IEventBus eventBus) : VipNoticeViewModel(texts, eventBus, "ZEP_VIP_UPGRADE")
{
    protected override string HeaderKey => "ZEP_VIP_RECURRING";

    public RecurringUpgradeViewModel WithContext(ISubscription subscription)
    {
        DescribeDate("ZEP_VIP_RENEWAL_ON", subscription.NextRenewalDate);
        return this;
    }

    /// <summary>
    /// Replaces the inherited action, which would only close the popup: the shop is asked to close
    /// as well, and the article is opened.
    /// </summary>
    public override void PositiveAction()
    {
        EventBus.Publish(new VipShopCloseEvent());
        EventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.UpgradeSubscription)));
        Close();
    }
}
