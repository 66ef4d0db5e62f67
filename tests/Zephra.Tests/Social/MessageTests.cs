/*
 * Checks how messenger messages are read, drawn and cached. The first two tests are tables: JSON
 * against the text it yields, and text against the type of renderer chosen for it. The third feeds
 * one conversation from loaded pages and single news that overlap, and expects each message once,
 * oldest first.
 */
using Zephra.Social;

namespace Zephra.Tests.Social;

public sealed class MessageTests : IDisposable
{
    private readonly Runtime runtime = new();

    public MessageTests() => MessengerInitializationSetup.Initialize();

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Where a body has both RMsg and WLMsg, the second is shown. Blank text becomes empty, and a
    /// system message of type 104 has no text at all.
    /// </summary>
    [Theory]
    [InlineData("""{ "MessageType": "ChatMessageV2", "MessageBody": "hi" }""", "hi")]
    [InlineData("""{ "messageBody": { "RMsg": "hi", "WLMsg": "h*" } }""", "h*")]
    [InlineData("""{ "RawMessage": " " }""", "")]
    [InlineData("""{ "SystemMsgType": "ugc" }""", "Some Content")]
    [InlineData("""{ "SystemMsgType": 400 }""", "Some Content")]
    [InlineData("""{ "SystemMsgType": 104 }""", null)]
    public void Every_form_of_message_gives_its_text(string json, string? text) => Assert.Equal(text, MessengerMessage.FromJson(json)?.GetMessageContent());

    /// <summary>
    /// The id may not be missing, preceded by other text or contain path characters. The last case
    /// guards the end of the pattern, because $ in a .NET regular expression also matches before a
    /// final line break.
    /// </summary>
    [Theory]
    [InlineData("zephra:examples:look:a-1_B", true)]
    [InlineData("zephra:examples:look", false)]
    [InlineData("see zephra:examples:look:1", false)]
    [InlineData("zephra:examples:look:../../profiles", false)]
    [InlineData("zephra:examples:look:1\n", false)]
    public void Only_a_whole_link_with_a_plain_id_is_shown_as_a_creation(string text, bool isLink) => Assert.Equal(
        isLink ? typeof(MessengerUgcMessageInstanceItemRenderer) : typeof(MessengerUserMessageItemRenderer),
        new MessengerMessageItemRendererFactory().GetRendererTypeBasedOnModel(new MessengerUserMessageV2 { Message = text }));

    [Fact]
    public void The_cache_holds_each_message_once_and_in_order_however_pages_and_news_overlap()
    {
        // No conversation is held yet, so message 9 is not stored and is absent from the result.
        MessengerCache.UpdateCache("chat", Page(9)[0]);
        AddPage(4, 3);
        // Message 4 is already there from the page and must not be doubled, while 5 is new and
        // goes to the end.
        MessengerCache.UpdateCache("chat", Page(4)[0]);
        MessengerCache.UpdateCache("chat", Page(5)[0]);
        // Message 3 overlaps with the first page; 2 and 1 go in front of it.
        AddPage(3, 2, 1);

        Assert.Equal(["1", "2", "3", "4", "5"], MessengerCache.TryGetConversation("chat")!.Value!.Messages.Select(message => message.MessageId));

        static void AddPage(params int[] ids) => MessengerCache.AddNewConversations("chat", new(new MessagePage(new(null), Page(ids)), HasNextPage: false));
    }

    private static List<MessengerMessage> Page(params int[] newestFirst) =>
        MessengerMessage.ListFromJson($"[{string.Join(',', newestFirst.Select(id => $$"""{ "MessageType": "ChatMessageV2", "messageId": "{{id}}" }"""))}]");
}
