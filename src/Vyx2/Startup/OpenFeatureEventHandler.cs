/*
 * Turns an OpenFeatureEvent into the opening of a screen, a browser or a game. Execute picks the
 * target by the event's type and hands over to the feature concerned; purchases and games go
 * through two helpers at the end of the class. The handler keeps no state of its own. Tasks that
 * it starts are detached, so Execute returns before their screens are open, and a failure shows up
 * only under the message given to Detach.
 */
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Vyx2.Shops;
using Vyx2.Social;
using Zephra.Shops;

namespace Vyx2.Startup;

public sealed class OpenFeatureEventHandler : IEventHandler<OpenFeatureEvent>
{
    /// <summary>
    /// Shared by the cases for art books, looks and movies, so that these three browsers open with
    /// the same value.
    /// </summary>
    private const string BestOfTheWeek = "TopWeeklyUgc";

    private static FeatureManager Features => FeatureManager.Instance;

    public void Execute(OpenFeatureEvent e)
    {
        // There is no default case: a type that is not listed is ignored without a message, so a
        // new type needs a case here.
        switch (e.Type)
        {
            case OpenFeatureEventType.ClothShop:
                // The shop opens from a callback, because the profile popup may hold unsaved
                // changes and has to let the player go first.
                ProfilePopup.GoOnUnlessUnsaved(static () => WardrobeFeature.OpenAnew(WardrobeModel.Mode.Shop));
                break;
            // Both types leave the choice of the tab to the player's profile, and name the
            // chatroom as the origin whatever the payload says.
            case OpenFeatureEventType.DiamondPack or OpenFeatureEventType.OpenVIPScreenOrTopUpScreen:
                OpenPurchaseScreen(VipShopType.GetShopType(Current.Profile), nameof(QuillfenFeatureName.chatroom));
                break;
            case OpenFeatureEventType.VIPScreen:
                // Here the tab is fixed, and the origin comes from the payload. Without a payload
                // the origin is null.
                OpenPurchaseScreen(VipShopType.SUBSCRIPTIONS, e.FeaturPayload?.QuillfenOriginPathName);
                break;
            case OpenFeatureEventType.TopUpScreen:
                OpenPurchaseScreen(VipShopType.TOP_UPS, e.FeaturPayload?.QuillfenOriginPathName);
                break;
            case OpenFeatureEventType.RewardCenter:
                Features.OpenFeature(FeatureType.RewardCenter);
                break;
            case OpenFeatureEventType.Competition:
                CompetitionsFeature.OpenAnew();
                break;
            case OpenFeatureEventType.DailyQuests:
                // Only publishes a further event; the popup is left to whoever subscribes to that.
                EventBus.Instance.Publish(new OpenDailyQuestPopupEvent());
                break;
            case OpenFeatureEventType.HowToEarnGlintCoins:
                HowToEarnPopup.Open(CategoryType.GlintCoins);
                break;
            case OpenFeatureEventType.HowToEarnFame:
                HowToEarnPopup.Open(CategoryType.Fame);
                break;
            case OpenFeatureEventType.HowToEarnDiamonds:
                HowToEarnPopup.Open(CategoryType.Diamonds);
                break;
            case OpenFeatureEventType.LoggedInUsersProfilePopup:
                ProfilePopupManager.ShowLoggedInUsersProfile();
                break;
            case OpenFeatureEventType.ArtbookBrowser:
                UGCBrowserManager.Instance.OpenNormalUGCBrowser(UGCTypeStrings.ArtBooks, BestOfTheWeek);
                break;
            case OpenFeatureEventType.LooksBrowser:
                UGCBrowserManager.Instance.OpenNormalUGCBrowser(UGCTypeStrings.Looks, BestOfTheWeek);
                break;
            case OpenFeatureEventType.MovieBrowser:
                UGCBrowserManager.Instance.OpenNormalUGCBrowser(UGCTypeStrings.Movies, BestOfTheWeek);
                break;
            case OpenFeatureEventType.Quiz:
                JoinGame(MiniGameType.Quiz);
                break;
            case OpenFeatureEventType.DressUp:
                JoinGame(MiniGameType.DressUp);
                break;
            // The guarded case has to stand before the plain one. With a MiniGamePayload whose
            // Game is Quiz, the player joins the quiz at once; with another payload or none, the
            // guard fails and the next case opens the menu.
            case OpenFeatureEventType.MiniGames when e.FeaturPayload is MiniGamePayload { Game: var game }:
                JoinGame(game);
                break;
            case OpenFeatureEventType.MiniGames:
                Managers.ViewManager.OpenTemplateAsync<MiniGamesView>("mini_games_menu", "Back", CancellationToken.None).Detach("The menu of games did not open");
                break;
            case OpenFeatureEventType.LoggedInUsersHome:
                // Without a profile the id is null, and the call is made all the same.
                MyHomeLevelGatingController.ClickedMyHomeButton(Current.Profile?.Id).Detach("The player did not get to his home");
                break;
        }
    }

    private static void OpenPurchaseScreen(string defaultTab, string? sender) =>
        Features.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(defaultTab, sender));

    /// <summary>
    /// If no IMiniGameManager is found, the whole chain after the question mark is skipped, so
    /// nothing happens and nothing is logged.
    /// </summary>
    private static void JoinGame(MiniGameType type) =>
        ServiceLocator.Find<IMiniGameManager>()?.JoinGame(type, CancellationToken.None).Detach("The player did not get into a game");
}
