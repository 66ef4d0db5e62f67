/*
 * Checks a chat feed view: whether the player may write, whether the history is open, and what is
 * left once the view is destroyed. The constructor installs a privacy state, fills the shared
 * UserSession and only then instantiates the view from a template. Follow changes that shared
 * state and publishes a StandingEvent, to which the view answers by switching its blocker and its
 * placeholder key. TestChat fills in what the abstract view leaves open.
 */
using Engine.UI;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ChatFeedTests : ScreenFixture
{
    private readonly KnownPrivacy privacy;
    private readonly TestChat chat;

    public ChatFeedTests()
    {
        privacy = new KnownPrivacy().Install();
        // The session is complete, with a login, a token that does not run out and a profile
        // pointing to that login, so that a test alters nothing but the one thing it is about.
        var session = DataModels.Get<UserSession>();
        (session.Login, session.Token) = (new Login { Id = "login" }, new TokenInfo { AccessToken = "token", ExpiresAt = DateTime.MaxValue });
        session.Profile = new Profile("anna") { Login = "login" };
        // The template names the component by its type, TestChat, and fills its fields by name
        // with "#id" references. Renaming the class, a field or an id means changing this text
        // too.
        WriteContent("templates/chat.json", """
            {
              "name": "chat", "rect": "center 300 200",
              "components": [{ "type": "TestChat", "fields": {
                "chatSceneObject": "#area", "chatHistorySceneObject": "#history", "chatFeedButton": "#toggle", "chatFeedGuestBlockerButton": "#blocker",
                "scrollView": "#history", "inputFieldPlaceholderLocalizer": "#placeholder" } }],
              "children": [
                { "name": "area", "id": "area", "active": false, "components": ["TextGraphic", { "type": "TemplateLocalize", "id": "placeholder" }] },
                { "name": "history", "id": "history", "active": false, "components": [{ "type": "DynamicScrollView", "fields": { "visibleElementsMask": "#history", "content": "#history" } }] },
                { "name": "toggle", "id": "toggle", "rect": "center 50", "components": ["Image", "Button"] },
                { "name": "blocker", "id": "blocker", "rect": "top 0 0 50 50", "active": false, "components": ["Image", "Button"] }
              ]
            }
            """);
        chat = App.Resources.Load<Template>("templates/chat").Instantiate(Managers.UIManager.GetLayer("Front")).Get<TestChat>()!;
        Script.RunFrames();
    }

    private bool IsBlocked => chat.Transform.Find("blocker")!.SceneObject.ActiveSelf;

    /// <summary>
    /// The localizer sits below "area", which the template makes inactive, so a search without
    /// includeInactive could miss it.
    /// </summary>
    private string? Placeholder => chat.SceneObject.GetInChildren<Zephra.Assets.TemplateLocalize>(includeInactive: true)!.Key;

    [Fact]
    public void The_field_says_what_the_player_can_do_until_he_may_write()
    {
        // "may" is the key that TestChat supplies for a player who can write. Allowed is asked for
        // again at the end to show that a block is lifted as well as set.
        Assert.Equal((false, "may"), Follow(Standing.Allowed));
        Assert.Equal((true, "ZEP_STANDING_CHAT_CHILD"), Follow(Standing.NotAsked));
        Assert.Equal((true, "ZEP_STANDING_CHAT_GUEST"), Follow(Standing.Guest));
        Assert.Equal((false, "may"), Follow(Standing.Allowed));
    }

    [Fact]
    public void The_history_opens_and_closes_and_a_feed_that_goes_leaves_nothing_behind()
    {
        Script.Pointer.Click(chat.Transform.Find("toggle")!.SceneObject.Get<Button>()!);
        Assert.True(chat.IsChatHistoryVisible());
        Assert.True(chat.Transform.Find("history")!.SceneObject.ActiveSelf);
        // Calls the toggle handler without a click, to show that the state turns on the handler
        // and not on the button.
        chat.OnlyToggle();
        Assert.False(chat.IsChatHistoryVisible());
        // A null message is reported as an error and does not throw.
        chat.AddMessage(null);
        Assert.Equal("Can not add message to chat because it's null", Assert.Single(Reported.Errors));

        IView? gone = null;
        chat.Destroyed += view => gone = view;
        chat.SceneObject.DestroyNow();
        // Published after the view is gone: a subscription left behind would run on a destroyed
        // view, which the empty exception list rules out.
        EventBus.Instance.Publish(new StandingEvent());
        Assert.Same(chat, gone);
        Assert.Empty(Reported.Exceptions);
    }

    private (bool IsBlocked, string? Placeholder) Follow(Standing standing)
    {
        // Both inputs are set on each call, so nothing remains from the standing before. For Guest
        // the legal state is Completed, which leaves the guest login as the one reason for the
        // block. The event comes last because the view reads the state when it hears it.
        DataModels.Get<UserSession>().Login!.IsGuest = standing == Standing.Guest;
        privacy.State.LegalState.State = standing == Standing.NotAsked ? LegalProcessState.RequiresParentalEmail : LegalProcessState.Completed;
        EventBus.Instance.Publish(new StandingEvent());
        return (IsBlocked, Placeholder);
    }
}

public sealed class TestChat : ZephraChatFeedView
{
    protected override string PlaceholderLocalizeKeyChatEnabled => "may";

    public void OnlyToggle() => OnUserToggledChatHistoryVisibility();

    /// <summary>
    /// Throws because no test shows a real message; a test that adds one needs an element here
    /// first.
    /// </summary>
    protected override IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message) => throw new NotSupportedException();

    protected override void HandleChatGuestBlockerButtonClicked()
    {
    }
}
