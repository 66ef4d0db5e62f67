/*
 * Turns the click action of a news item into a feature and takes the player there. Follow is the
 * way in: it parses the action with DestinationOf, reports the path to analytics if the feature
 * has a name there, closes the panel and then hands over to Open. Open either calls the feature
 * directly or publishes an event on the bus for others to handle. The class keeps no state of its
 * own, but for seasons and rooms the outcome depends on the room in which the player is at that
 * moment.
 */
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Opens the place to which a news item leads.</summary>
public static class NewsLinks
{
    private const string PanelId = "d3d0be3f-ad9f-4189-b5d5-fb852f1447e4";
    private const string ExternalLinkKey = "external_link";
    private const float SecondsToRead = 3f;
    /// <summary>
    /// Serves both as the start of the analytics path and as the origin given to the purchase
    /// screen, so the two carry the same text.
    /// </summary>
    private const string Origin = nameof(QuillfenFeatureName.news_center);

    /// <summary>
    /// The text has to match the name of an enum member including its case: "OPEN_SHOP" gives the
    /// shop, "open_shop" gives null. Null or empty text gives null too, and Follow then does
    /// nothing at all.
    /// </summary>
    public static NewsCenter.FeatureType? DestinationOf(NewsItem item) => Enum.TryParse<NewsCenter.FeatureType>(item.ClickAction, out var feature) ? feature : null;

    public static void Follow(NewsItem item)
    {
        if (DestinationOf(item) is not { } feature)
            return;

        if (GetQuillfenFeatureNameFromFeatureType(feature) is { } destination)
            EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND, AnalyticsPayload.ConfigurePathEvent("news_path", Origin, destination, "client")));
        // Closing comes before Open, so it only affects instances that were there before the
        // destination opened.
        Managers.UIManager.CloseAllInstancesOf(PanelId);
        Open(feature, item);
    }

    /// <summary>
    /// Gives the name under which the destination is reported, or null for those without one, such
    /// as OPEN_ROOM or OPEN_COMPETITION. Follow then sends no path event but still opens them. The
    /// names come from nameof, so renaming a member of QuillfenFeatureName changes the text that is
    /// sent.
    /// </summary>
    private static string? GetQuillfenFeatureNameFromFeatureType(NewsCenter.FeatureType feature) => feature switch
    {
        NewsCenter.FeatureType.OPEN_VIP_SCREEN => nameof(QuillfenFeatureName.vip_screen),
        NewsCenter.FeatureType.OPEN_SHOP => nameof(QuillfenFeatureName.clothes_shop),
        NewsCenter.FeatureType.OPEN_FEEDBACK => nameof(QuillfenFeatureName.feedback_popup),
        NewsCenter.FeatureType.OPEN_MOOD_SHOP => nameof(QuillfenFeatureName.in_world_mood_shop),
        NewsCenter.FeatureType.OPEN_EMOTES_SHOP => nameof(QuillfenFeatureName.in_world_emote_shop),
        NewsCenter.FeatureType.OPEN_DRESSING_ROOM => nameof(QuillfenFeatureName.dressing_room),
        NewsCenter.FeatureType.OPEN_UGC_BROWSER => nameof(QuillfenFeatureName.ugc_browser),
        NewsCenter.FeatureType.OPEN_WHERE_TO => nameof(QuillfenFeatureName.where_to),
        NewsCenter.FeatureType.OPEN_OWN_PROFILE => nameof(QuillfenFeatureName.profile_popup),
        NewsCenter.FeatureType.OPEN_REDEEM_CODE => nameof(QuillfenFeatureName.redeem_code_popup),
        NewsCenter.FeatureType.OPEN_GAME_QUIZ => nameof(QuillfenFeatureName.game_quiz),
        NewsCenter.FeatureType.OPEN_DAILY_QUEST_POPUP => nameof(QuillfenFeatureName.daily_goals_popup),
        NewsCenter.FeatureType.OPEN_REWARD_CENTER => nameof(QuillfenFeatureName.reward_center),
        NewsCenter.FeatureType.OPEN_EXTERNAL_LINK => ExternalLinkKey,
        _ => null,
    };

    private static void Open(NewsCenter.FeatureType feature, NewsItem item)
    {
        var (features, bus) = (FeatureManager.Instance, EventBus.Instance);
        // The order matters for seasons and rooms: their guarded cases come first, and the shared
        // case at the end takes both when IsThere is false. ExternalLink is the address to open
        // for OPEN_EXTERNAL_LINK, but a room type for these two.
        switch (feature)
        {
            case NewsCenter.FeatureType.OPEN_VIP_SCREEN:
                // The shop type is worked out from the current profile at the time of the call, so
                // it follows changes to the profile.
                features.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.GetShopType(Current.Profile), Origin));
                break;
            case NewsCenter.FeatureType.OPEN_SHOP:
                WardrobeFeature.OpenAnew(WardrobeModel.Mode.Shop);
                break;
            case NewsCenter.FeatureType.OPEN_FEEDBACK:
                Managers.UIManager.Open<FeedbackPopupUI>(nameof(UIConfig.FixedLayers.Back));
                break;
            case NewsCenter.FeatureType.OPEN_DRESSING_ROOM:
                WardrobeFeature.OpenAnew(WardrobeModel.Mode.Dressingroom);
                break;
            case NewsCenter.FeatureType.OPEN_UGC_BROWSER:
                Publish(OpenFeatureEventType.ArtbookBrowser);
                break;
            case NewsCenter.FeatureType.OPEN_WHERE_TO:
                WorldMapPopup.Open();
                break;
            case NewsCenter.FeatureType.OPEN_OWN_PROFILE:
                Publish(OpenFeatureEventType.LoggedInUsersProfilePopup);
                break;
            case NewsCenter.FeatureType.OPEN_REDEEM_CODE:
                bus.Publish(new ScreenEvent(ScreenEventType.SHOW_REDEEM_CODE));
                break;
            case NewsCenter.FeatureType.OPEN_GAME_QUIZ:
                Publish(OpenFeatureEventType.Quiz);
                break;
            case NewsCenter.FeatureType.OPEN_GAME_DRESS_UP:
                Publish(OpenFeatureEventType.DressUp);
                break;
            case NewsCenter.FeatureType.OPEN_DAILY_QUEST_POPUP:
                bus.Publish(new OpenDailyQuestPopupEvent());
                break;
            case NewsCenter.FeatureType.OPEN_HOW_TO_EARN:
                Publish(OpenFeatureEventType.HowToEarnGlintCoins);
                break;
            case NewsCenter.FeatureType.OPEN_REWARD_CENTER:
                Publish(OpenFeatureEventType.RewardCenter);
                break;
            case NewsCenter.FeatureType.OPEN_MOVIE_UGC_BROWSER:
                Publish(OpenFeatureEventType.MovieBrowser);
                break;
            case NewsCenter.FeatureType.OPEN_EMAIL_REGISTRATION:
                bus.Publish(new ShowMyAccountEvent());
                break;
            case NewsCenter.FeatureType.OPEN_EXTERNAL_LINK:
                bus.Publish(new URLEvent(URLEventType.OPEN_URL, item.ExternalLink));
                break;
            case NewsCenter.FeatureType.OPEN_COMPETITION:
                CompetitionsFeature.OpenAnew();
                break;
            case NewsCenter.FeatureType.OPEN_SEASON when IsThere(item):
                bus.Publish(new OpenSeasonalProgressViewEvent());
                break;
            case NewsCenter.FeatureType.OPEN_ROOM when IsThere(item):
                // A visit would only lead to the room in which the player already is, so a popup
                // tells him instead.
                GenericNotificationPopup.Open("VYX2_NEWS_HERE", formatItems: null, SecondsToRead, closeOnClickOutside: true);
                break;
            case NewsCenter.FeatureType.OPEN_ROOM or NewsCenter.FeatureType.OPEN_SEASON:
                // Reached from another room, but also from the right one while
                // RunningSeason.BeginsInNextRoom is true; the player then enters the same room
                // again. The visit is detached, so Follow returns before it ends.
                ChatRoomManager.Instance.Visit(item.ExternalLink!).Detach("The news lead nowhere");
                break;
        }
    }

    /// <summary>Whether the player is in the room of the news and sees what they tell. A new season only shows when he enters the room anew.</summary>
    private static bool IsThere(NewsItem item) => ChatRoomManager.Instance.CurrentRoomType == item.ExternalLink && !RunningSeason.BeginsInNextRoom;

    private static void Publish(OpenFeatureEventType feature) => EventBus.Instance.Publish(new OpenFeatureEvent(feature));
}
