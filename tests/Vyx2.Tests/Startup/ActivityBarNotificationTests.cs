/*
 * Runs SetupActivityBarNotificationsStep once per test and then checks which news lead to a card
 * in the activity bar. Presence news and published events go in, while activity cards and gift
 * events are noted together in shown, so their order can be compared too. Details of created
 * content come from the fake servers.
 */
using Vyx2.Social;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Startup;

public sealed class ActivityBarNotificationTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly EventBus bus = new();
    private readonly List<string?> shown = [];

    public ActivityBarNotificationTests()
    {
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("profilegeneratedcontent");
        Services.Instance.Add(new UgcService());
        // Registered before the step runs, so what the step publishes arrives on the bus that this
        // test listens to.
        ServiceLocator.GetInstance<IInjector>().Register<IEventBus>(bus);
        bus.BindToEvent<ActivityBarEvent>(e => shown.Add(((ActivityBarPayloadOverride)e.Payload!).GetActivityType()));
        bus.BindToEvent<GiftsEvent>(e => shown.Add(e.Type.ToString()));
        var session = DataModels.Get<UserSession>();
        session.Token = new TokenInfo { AccessToken = "token", ExpiresAt = DateTime.MaxValue };
        session.Profile = new Profile("me");
        // Comes last, once the bus, the content service and the signed-in session are all in
        // place.
        Finish(new SetupActivityBarNotificationsStep().RunStep(CancellationToken.None));
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_gift_shows_its_card_before_the_gift_centre_hears_of_it_and_a_strangers_comment_shows_none()
    {
        PresenceNews.Receive("giftGivenEvent", """{ "giverProfileId": "friend" }""");
        PresenceNews.Receive("commentCreatedEvent", """{ "authorProfileId": "stranger" }""");

        Assert.Equal(["GiftReceived", "GIFT_RECEIVED"], shown);
    }

    /// <summary>
    /// The first row meets every condition. Each of the others fails in one point: the content is
    /// private, it is the player's own, or it is not a MyHome.
    /// </summary>
    [Theory]
    [InlineData("friend", "Friends", "MyHome", 1)]
    [InlineData("friend", "Private", "MyHome", 0)]
    [InlineData("me", "Public", "MyHome", 0)]
    [InlineData("friend", "Public", "Sculpture", 0)]
    public void Only_what_a_friend_made_for_others_is_announced(string owner, string privacy, string type, int cards)
    {
        servers.Answer(200, $$"""{ "owner": "{{owner}}", "privacyStatus": "{{privacy}}", "type": "{{type}}" }""");

        bus.Publish(new UgcCreatedEvent("42", type));
        RunFrames(3);

        Assert.Equal(cards, shown.Count);
        // The content is looked up once in every case, even without a card, because owner and
        // privacy are known only from the answer.
        Assert.Equal(["https://profilegeneratedcontent/v2/profiles/content/42"], servers.Urls);
    }
}
