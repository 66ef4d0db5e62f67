/*
 * Ties each service to the key under which the discovery document lists it, so that callers need
 * not know the keys. Methods that start with Get use GetEndpoint, which reports a missing service,
 * while those that start with Find use FindEndpoint, which stays silent. Nothing is cached here:
 * each call reads the addresses in use at that moment, so a result kept by a caller can be out of
 * date after LoadRegion or LoadFromService. Before the first load has finished, lookups find
 * nothing. The keys are agreed with the backend, so a method can be renamed freely but its string
 * cannot.
 */
namespace Zephra.Net;

/// <summary>The address of each service; null if the backend does not list the service.</summary>
public static class DiscoveryDataModelExtensions
{
    /// <summary>
    /// Listed as "analytics", so search for that key when the address is reported missing.
    /// </summary>
    public static string? GetQuillfenUrl(this DiscoveryDataModel model) => model.GetEndpoint("analytics");

    public static string? GetFederationGateway(this DiscoveryDataModel model) => model.GetEndpoint("federationgateway");

    /// <summary>
    /// Never null: if "gameedge" is missing, the lookup reports it and the result is just
    /// "/aggregates". A null check on the result therefore cannot show that the service is absent.
    /// </summary>
    public static string GetAggregatedProfile(this DiscoveryDataModel model) => model.GetEndpoint("gameedge") + "/aggregates";

    public static string? GetEdgeProfile(this DiscoveryDataModel model) => model.GetEndpoint("edgeprofile");

    public static string? GetBoss(this DiscoveryDataModel model) => model.GetEndpoint("boss");

    /// <summary>
    /// An entry separate from "boss", so either can be listed without the other.
    /// </summary>
    public static string? GetBossContent(this DiscoveryDataModel model) => model.GetEndpoint("content");

    public static string? GetLoginIdentity(this DiscoveryDataModel model) => model.GetEndpoint("loginidentity");

    public static string? GetProfileAttributes(this DiscoveryDataModel model) => model.GetEndpoint("profileattributes");

    public static string? GetProfileGeneratedContent(this DiscoveryDataModel model) => model.GetEndpoint("profilegeneratedcontent");

    public static string? GetProfileIdentity(this DiscoveryDataModel model) => model.GetEndpoint("profileidentity");

    /// <summary>
    /// The key contains "moderation", which the method's name leaves out.
    /// </summary>
    public static string? GetProfileSanctions(this DiscoveryDataModel model) => model.GetEndpoint("profilemoderationsanctions");

    public static string? GetProfileModerationText(this DiscoveryDataModel model) => model.GetEndpoint("profilemoderationtext");

    public static string? GetProfileInventory(this DiscoveryDataModel model) => model.GetEndpoint("profileinventory");

    public static string? GetProfileRelationships(this DiscoveryDataModel model) => model.GetEndpoint("profilerelationships");

    public static string? GetProfileWallet(this DiscoveryDataModel model) => model.GetEndpoint("profilewallet");

    public static string? GetProfileProgression(this DiscoveryDataModel model) => model.GetEndpoint("profileprogression");

    public static string? GetProfileAchievements(this DiscoveryDataModel model) => model.GetEndpoint("profileachievements");

    public static string? GetNews(this DiscoveryDataModel model) => model.GetEndpoint("news");

    public static string? GetProfileCollects(this DiscoveryDataModel model) => model.GetEndpoint("profilecollects");

    public static string? GetQuests(this DiscoveryDataModel model) => model.GetEndpoint("quests");

    public static string? GetShopInventory(this DiscoveryDataModel model) => model.GetEndpoint("shopinventory");

    public static string? GetShopPurchase(this DiscoveryDataModel model) => model.GetEndpoint("shoppurchase");

    /// <summary>
    /// Listed as "gamemessaging", not under the method's name.
    /// </summary>
    public static string? GetMessenger(this DiscoveryDataModel model) => model.GetEndpoint("gamemessaging");

    /// <summary>
    /// GetAllGamesMetadataRequest appends "/v1/games/" to this address.
    /// </summary>
    public static string? GetGameMetadata(this DiscoveryDataModel model) => model.GetEndpoint("gamemetadata");

    public static string? GetMatchMaker(this DiscoveryDataModel model) => model.GetEndpoint("matchmaker");

    public static string? GetUgcCdn(this DiscoveryDataModel model) => model.GetEndpoint("ugccdn");

    /// <summary>
    /// The key is plural, unlike the method's name.
    /// </summary>
    public static string? GetProfileMembership(this DiscoveryDataModel model) => model.GetEndpoint("profilememberships");

    public static string? GetCuratedContentItemTemplates(this DiscoveryDataModel model) => model.GetEndpoint("curatedcontentitemtemplates");

    public static string? GetEdgeReports(this DiscoveryDataModel model) => model.GetEndpoint("edgereports");

    public static string? GetEdgeLogins(this DiscoveryDataModel model) => model.GetEndpoint("edgelogins");

    /// <summary>
    /// The base address for both the version file and the maintenance file, which are requested
    /// without authorization.
    /// </summary>
    public static string? GetClient(this DiscoveryDataModel model) => model.GetEndpoint("client");

    public static string? GetEdgeRelationships(this DiscoveryDataModel model) => model.GetEndpoint("edgerelationships");

    public static string? GetEdgeUgc(this DiscoveryDataModel model) => model.GetEndpoint("edgeugc");

    public static string? GetEdgeComments(this DiscoveryDataModel model) => model.GetEndpoint("edgecomments");

    /// <summary>
    /// Not the same entry as "edgecomments", which GetEdgeComments reads.
    /// </summary>
    public static string? GetComments(this DiscoveryDataModel model) => model.GetEndpoint("comments");

    public static string? GetEdgeGifts(this DiscoveryDataModel model) => model.GetEndpoint("edgegifts");

    public static string? GetEdgeHighScores(this DiscoveryDataModel model) => model.GetEndpoint("edgehighscores");

    public static string? GetPushNotifications(this DiscoveryDataModel model) => model.GetEndpoint("pushnotifications");

    public static string? GetPets(this DiscoveryDataModel model) => model.GetEndpoint("pets");

    public static string? GetOffers(this DiscoveryDataModel model) => model.GetEndpoint("offers");

    public static string? GetPayments(this DiscoveryDataModel model) => model.GetEndpoint("payments");

    /// <summary>
    /// Looked up apart from "payments": finding one says nothing about the other.
    /// </summary>
    public static string? GetPaymentsAPI(this DiscoveryDataModel model) => model.GetEndpoint("paymentsapi");

    /// <summary>
    /// Null is an ordinary answer here, so callers must be ready for it. FindEndpoint compares the
    /// key as it stands, without lowering its case as GetEndpoint does, so the string must be
    /// written in lower case like the listed ids.
    /// </summary>
    public static string? FindOutbox(this DiscoveryDataModel model) => model.FindEndpoint("outbox");

    public static string? FindMailsWithHost(this DiscoveryDataModel model) => model.FindEndpoint("mailswithhost");

    public static string? FindPaymentCodes(this DiscoveryDataModel model) => model.FindEndpoint("paymentcodes");

    /// <summary>
    /// The key starts with "payment", so this is listed beside the payment services.
    /// </summary>
    public static string? GetSubscriptions(this DiscoveryDataModel model) => model.GetEndpoint("paymentsubscriptions");

    public static string? GetProfileReactions(this DiscoveryDataModel model) => model.GetEndpoint("profilereactions");

    public static string? GetProfileGreetings(this DiscoveryDataModel model) => model.GetEndpoint("profilegreetings");

    /// <summary>
    /// The key carries the "edge" prefix that the method's name lacks.
    /// </summary>
    public static string? GetRedeemCodes(this DiscoveryDataModel model) => model.GetEndpoint("edgeredeemcodes");

    public static string? GetTimeLimitedRewards(this DiscoveryDataModel model) => model.GetEndpoint("timelimitedrewards");

    public static string? GetExperience(this DiscoveryDataModel model) => model.GetEndpoint("experience");

    public static string? GetProfileViews(this DiscoveryDataModel model) => model.GetEndpoint("profileviews");

    public static string? GetEmailValidation(this DiscoveryDataModel model) => model.GetEndpoint("emailvalidation");

    /// <summary>
    /// Listed under the short key "space".
    /// </summary>
    public static string? GetParentalControlCenterUrl(this DiscoveryDataModel model) => model.GetEndpoint("space");

    /// <summary>
    /// The key has a hyphen. Both framework configuration requests build their addresses on this
    /// one, as does GetNewsImages, so without it neither the settings nor the news pictures have a
    /// usable address.
    /// </summary>
    public static string? GetZephraResources(this DiscoveryDataModel model) => model.GetEndpoint("zephra-resources");

    /// <summary>
    /// A folder below the framework's resources, not a service of its own. If the resources are
    /// missing, that is reported and the result is "/news/images", not null.
    /// </summary>
    public static string GetNewsImages(this DiscoveryDataModel model) => model.GetZephraResources() + "/news/images";

    public static string? GetLoginCalendar(this DiscoveryDataModel model) => model.GetEndpoint("logincalendar");

    public static string? GetCompetitions(this DiscoveryDataModel model) => model.GetEndpoint("competitions");
}
