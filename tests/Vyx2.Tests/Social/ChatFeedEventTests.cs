/*
 * Sends chat lines through the feed's event handler while the requests they cause are unanswered,
 * then answers these one at a time and checks the order in which the lines reach the feed.
 * ListeningFeed stands in the front layer as the feed that is found, and notes each message at the
 * moment a list element is asked for. The test holds the same list that the feed writes to.
 */
using Vyx2.Social;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Tests.Social;

public sealed class ChatFeedEventTests : FlowFixture
{
    [Fact]
    public void Lines_come_in_the_order_in_which_they_were_said_also_from_players_nobody_knows()
    {
        var said = ListeningFeed.Create();
        var handler = new ChatFeedEventHandlerOverride();
        foreach (var (text, speaker) in new[] { ("one", "slow"), ("two", "me"), ("three", "") })
            handler.Execute(new ChatFeedEvent(ChatFeedEventType.APPEND_MESSAGE, new ChatFeedMessagePayload(text, speaker, null)));
        RunFrames(3);
        // Nothing may be said yet, not even the later lines, since the first one is still waiting
        // for its speaker.
        Assert.Empty(said);

        // A response code of 0 marks an open request. The search is repeated each turn because an
        // answer can set off further requests, and the frames let the handler take the answer in.
        while (Servers.Sent.FindAll(exchange => exchange.ResponseCode == 0) is [var open, ..])
        {
            // The body cannot be read as a profile, so the line has to come through although its
            // speaker stays unknown.
            open.Answer(200, "not what was asked");
            RunFrames(3);
        }

        Assert.Equal(["one", "two", "three"], said);
    }
}

/// <summary>Notes what is said instead of showing it.</summary>
public sealed class ListeningFeed : ZephraChatFeedView
{
    private readonly List<string> said = [];

    protected override string PlaceholderLocalizeKeyChatEnabled => "";

    public static IReadOnlyList<string> Create()
    {
        // The list is inactive, so its elements are made but not drawn, and the null prefab given
        // to Line is not needed.
        Template.Parse(
            """
            {
              "name": "feed", "rect": "center 100",
              "components": [{ "type": "ListeningFeed", "fields": { "scrollView": "#list" } }],
              "children": [{ "name": "list", "active": false, "components": [{ "type": "DynamicScrollView", "id": "list", "fields": { "visibleElementsMask": "#/list", "content": "#/list" } }] }]
            }
            """,
            "feed").Instantiate(Managers.UIManager.GetLayer("Front"));
        return App.Scenes.Find<ListeningFeed>()!.said;
    }

    protected override IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message)
    {
        // Noted here because the base class asks for an element when it adds a message, so the
        // order of calls is the order of the feed.
        said.Add(message.Message);
        return new Line(message.Message);
    }

    protected override void HandleChatGuestBlockerButtonClicked()
    {
    }

    protected override void Initialize()
    {
    }

    protected override void OnDeinitialize()
    {
    }

    /// <summary>Never drawn: the list is asleep.</summary>
    private sealed class Line(string text) : BaseDynamicScrollViewElement<Renderer>(null!)
    {
        protected override string GetDebugElementIdentifier() => text;
    }

    private sealed class Renderer : Component, IPooledObject
    {
        void IPooledObject.OnCreated()
        {
        }

        public void OnBeforeDestroy()
        {
        }

        public void OnGet()
        {
        }

        public void OnBeforeRelease()
        {
        }

        public void SetParent(Transform parent)
        {
        }
    }
}
