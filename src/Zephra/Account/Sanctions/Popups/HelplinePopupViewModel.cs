/*
 * Fills a popup that points the player to a helpline. Its texts are translated once, in the
 * constructor; the page is looked up only when he accepts.
 */
using Zephra.Assets;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

public sealed class HelplinePopupViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    public HelplinePopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
    {
        this.eventBus = eventBus;
        Header = localizationManager.Translate("ZEP_HELPLINE_TITLE");
        Body1 = localizationManager.Translate("ZEP_HELPLINE_INFO_1");
        Body2 = localizationManager.Translate("ZEP_HELPLINE_INFO_2");
        Accept = localizationManager.Translate("ZEP_HELPLINE_LINK");
        OverlayCloseOnClick = ShowBackButton = true;
    }

    /// <summary>Opens the helpline page of the player's country, or the help centre if his country has no such page.</summary>
    public override void AcceptAction()
    {
        var region = Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>()?.Region.ToLowerInvariant();
        // The endpoint's name ends in the lower-case region, so DE gives helpline-de. Without a
        // known country the name is just "helpline-"; if no endpoint is found, the help centre's
        // address is used.
        var page = DataModels.Get<DiscoveryDataModel>().FindEndpoint("helpline-" + region) ?? GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Default);
        eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, page));
    }

    public override void BackAction() => Close();
}
