/*
 * Builds the service objects of a backend and wires them to each other. Create first makes the
 * helpers that several services need, in an order that gives each one what its constructor asks
 * for, then the list of services, and last the discovery service, which takes the finished list. A
 * helper held in a local is one instance for all constructors that receive it, so whatever state
 * it has is common to them. The backend must already be able to hand out its content, settings,
 * catalogue and database, since they are used during the call.
 */
using LocalBackend.Account;
using LocalBackend.Analytics;
using LocalBackend.Assets;
using LocalBackend.Creations;
using LocalBackend.Hud;
using LocalBackend.MiniGames;
using LocalBackend.Net;
using LocalBackend.Quests;
using LocalBackend.Rewards;
using LocalBackend.Rooms;
using LocalBackend.Shops;
using LocalBackend.Social;

namespace LocalBackend.Startup;

/// <summary>Creates all services. A new service has to be added here.</summary>
internal static class AllServices
{
    public static IReadOnlyCollection<IService> Create(Backend backend)
    {
        // The name rules, the player texts and EdgeUgc all receive this one filter.
        var filter = new WordFilter(backend.Content);
        var names = new NameRules(backend.Content, filter, backend.Settings.IsForGroup);
        var catalogue = backend.Catalogue;
        // Gifts, pets, purchases, rooms and the profile services work on this same inventory; a
        // second instance for one of them would not share its state.
        var inventory = new Inventory(catalogue);
        var wallets = new Wallets(backend.Content, backend.Settings);
        var levels = new Levels(backend.Content);
        // Needs both the filter and the levels, and is itself needed by creationTexts, so these
        // lines cannot change places freely.
        var texts = new PlayerTexts(filter, levels);
        var creationTexts = new CreationTexts(texts);

        // One calendar serves both the queries for creations and the Competitions service.
        var competitions = new CompetitionCalendar(backend.Content);
        var creations = new CreationQueries(backend, levels, competitions);
        var ownership = new Ownership(catalogue);
        var offers = new OfferBook(backend, catalogue);
        // Stands in the list as a service of its own and is also passed to PaymentPages, so it
        // needs a local: two calls of the constructor would give the pages another object than the
        // one that is listed.
        var paymentCodes = new PaymentCodes(backend);
        var mails = new Mails(backend);
        var gameRewards = new GameRewards(backend.Grants, backend.Quests);
        // Read in a transaction of its own, which has been committed before the decks are made. If
        // the read throws, Create fails and there are no services.
        var usedCards = backend.Database.Run(UsedCards.Read);
        // Made here and not in the factory of the game below: each quiz room gets a new QuizGame,
        // but all of them draw from this deck. The same holds for dressUpDeck.
        var quizDeck = new QuizDeck(backend.Content, usedCards);
        var dressUpDeck = new DressUpDeck(backend.Content, catalogue, usedCards);
        var assets = new AssetArchive(backend.Content.Find("assets.zip"));

        // The factories in GameKind only run when they are called with a room, not while the list
        // is built. Of MailsWithHost and OutboxDoor just one is listed: the first if the settings
        // are for a group, the second otherwise.
        List<IService> services =
        [
            new AssetService(backend, assets),
            new Client(backend),
            new Competitions(backend, competitions, backend.Jury),
            new CuratedContentItemTemplates(catalogue),
            new EdgeComments(backend, texts, creations),
            new EdgeGifts(backend, catalogue, inventory, new GiftLimits(backend.Content, levels), new GiftRules(texts)),
            new EdgeHighScores(backend, levels),
            new EdgeLogins(backend, names, wallets),
            new EdgeProfile(backend),
            new EdgeRedeemCodes(backend),
            new EdgeRelationships(backend, levels),
            new EdgeReports(backend),
            new EdgeUgc(backend, filter, texts, creations),
            new EmailValidation(backend, mails),
            new Experience(levels),
            new FederationGateway(backend, creations, mails, new Greetings(backend, levels)),
            new GameFeedback(backend),
            new GameMessaging(backend, texts),
            new GameMetadata(backend),
            new GeoIp(),
            new HelpCentre(backend),
            new LinkPages(backend),
            new LoginCalendar(backend),
            new LoginIdentity(backend),
            backend.Settings.IsForGroup ? new MailsWithHost() : new OutboxDoor(backend),
            new MatchMaker(
                backend,
                new GameRooms(
                    backend,
                    texts,
                    new GameKind("quiz", room => new QuizGame(room, quizDeck, gameRewards)),
                    new GameKind("dressup", room => new DressUpGame(room, dressUpDeck, gameRewards))),
                creationTexts,
                new RoomAvatars(backend, ownership),
                new RoomCarriables(inventory, backend.Settings.KnowsAdditions),
                new RoomChat(backend, texts),
                new RoomNews(backend, texts, levels),
                new RoomPets(inventory),
                new RoomSurprises(backend, catalogue, inventory)),
            new News(backend),
            new Offers(backend, offers),
            new ParentalControlCentre(backend),
            paymentCodes,
            new PaymentPages(backend, offers, paymentCodes),
            new PaymentsApi(backend, offers),
            new PaymentSubscriptions(backend),
            new Pets(backend, inventory),
            new PresenceService(backend),
            new ProfileAchievements(),
            new ProfileAttributes(backend),
            new ProfileCollects(backend, catalogue, inventory),
            new ProfileGeneratedContent(backend, new Publishing(backend, creationTexts, ownership)),
            new ProfileIdentity(names),
            new ProfileInventory(inventory),
            new ProfileMemberships(),
            new ProfileModerationSanctions(backend),
            new ProfileModerationText(),
            new ProfileReactions(backend),
            new ProfileRelationships(backend),
            new ProfileViews(),
            new ProfileWallet(backend, wallets, new WalletCheats(backend)),
            new PushNotifications(),
            new QuestService(backend),
            new RemoteConfiguration(backend),
            new ShopInventory(backend, catalogue),
            new ShopPurchase(backend, catalogue, inventory),
            new TimeLimitedRewards(backend),
            new UgcCdn(),
            new Vyx2StaticCdn(assets),
            new ZephraResources(backend),
            .. Helpline.All,
            .. ReportSink.All(backend),
        ];
        // Discovery receives the list without itself. The result is a new collection that holds
        // one element more: the services and then Discovery.
        return [.. services, new Discovery(services, backend.Settings)];
    }
}
