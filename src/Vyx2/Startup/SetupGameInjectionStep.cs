/*
 * Tells the injector which class stands behind each interface of the game. Some interfaces get a
 * type, which leaves the creation to the injector; others get an object that exists already. It
 * needs the injector from the service locator, so VYX2Loader runs it after SetupServicesStep.
 */
using Vyx2.Account;
using Vyx2.Assets;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.Social;
using Zephra.Shops;
using Zephra.Startup;
using Zephra.UI;

namespace Vyx2.Startup;

public sealed class SetupGameInjectionStep() : BootstrapStepBase(nameof(SetupGameInjectionStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IStaySafeTooltipTracker, StaySafeTooltipTracker>();
        injector.Register<IVYX2OnDemandLocalizationManager>(new VYX2OnDemandLocalizationManager());
        // The same instance that SetupLoadingScreenStep shows, so both ways of reaching the
        // loading screen lead to one object.
        injector.Register<ISplashScreenController>(SplashScreenController.Instance);
        injector.Register<IBasketGate, BasketGate>();
        injector.Register<INotices, Notices>();
        injector.Register<IGenericRewardPopups, GenericRewardPopupHandler>();
        injector.Register<IRewardCenterNotifications>(RewardCenterNotificationController.Instance);

        // Created now so that they hear of the first sign-in. Otherwise a gift that arrived overnight would have no badge, nor a home that waits.
        _ = GiftCenterNotificationController.Instance;
        // Reading Instance is what matters; the result is not needed.
        _ = FirstHomeUnlockedNotificationController.Instance;
        injector.Register<ILevelGatingController, LevelGatingController>();
        injector.Register<IVIPGatingController, VIPGatingController>();
        injector.Register<ICommentScreens, CommentScreens>();
        injector.Register<ICompetitionsService, CompetitionsService>();
        injector.Register<ICompetitionController, CompetitionController>();
        // OpenFeatureEventHandler looks for this interface when a player joins a game, and does
        // nothing if it is not found.
        injector.Register<IMiniGameManager, MiniGameManager>();
        injector.Register<INewsCenter, NewsCenter>();
        // VYX2DomainInitialization lists the same pairs for quests and seasonal events by name, so
        // keep both in step.
        injector.Register<IQuestService, QuestService>();
        injector.Register<IQuestRepository, QuestRepository>();
        injector.Register<IQuestController, QuestController>();
        injector.Register<ISeasonalEventService, SeasonalEventService>();
        injector.Register<ISeasonalEventRepository, SeasonalEventRepository>();
        injector.Register<ISeasonalEventController, SeasonalEventController>();
        injector.Register<ISpecialCurrencyBarController, SpecialCurrencyBarController>();
        injector.Register<IReviewManager, NoStoreReviewManager>();
        return Task.CompletedTask;
    }
}
