/*
 * Checks private messages and greetings between two players through the backend's web calls, while
 * both also stand in a room. Before each test Anna and Bert enter, and one conversation is created
 * whose history path both sides then share. The tests write through Write or Greet and change
 * clock, blocks or sanctions through Control. They then judge by the answers, by what Bert can
 * read and by what is heard in the room.
 */
using LocalBackend.Tests.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class MessagingTests : BackendFixture
{
    private const string Service = "gamemessaging";

    private Visitor annaInRoom = null!;
    private Visitor bertInRoom = null!;
    private string history = "";

    private PlayerClient Anna => annaInRoom.Client;

    private PlayerClient Bert => bertInRoom.Client;

    /// <summary>
    /// The base comes first, since the visitors enter its Backend, and the conversation needs the
    /// clients of both.
    /// </summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        (annaInRoom, bertInRoom) = (await Visitor.Enter(Backend, "anna"), await Visitor.Enter(Backend, "bert"));
        history = $"/v1/conversations/{(await Create(Anna, Bert)).Json["id"]}/history";
    }

    public override async Task DisposeAsync()
    {
        await annaInRoom.DisposeAsync();
        await bertInRoom.DisposeAsync();
        await base.DisposeAsync();
    }

    /// <summary>
    /// In both cases each filtered character becomes one #, blanks included: "add me on" gives
    /// nine. The second body is the other accepted form, with the text inside RawMessage, and is
    /// still answered under MessageBody.
    /// </summary>
    [Theory]
    [InlineData("{ MessageBody: 'you are stupid' }", "you are ######", 6)]
    [InlineData("{ messageBody: { RawMessage: 'so add me on it' } }", "so ######### it", 4)]
    public async Task Both_get_the_filtered_text_and_only_its_author_the_words(string body, string shown, int risk)
    {
        var own = (await Anna.Post(Service, history, JObject.Parse(body))).Json;
        var listed = (await Bert.Get(Service, $"/v1/participants/{Bert.ProfileId}/conversations")).Json.Single();

        Assert.Equal((shown, risk), ((string?)own["MessageBody"], (int)own["filteringInfo"]!["highestRiskLevel"]!));
        // The author's answer still holds the filtered words, so they are taken from there and
        // must be missing from all that Bert reads.
        var word = (string)own["filteringInfo"]!["filteredParts"]![0]!["match"]!;
        foreach (var received in (string[])[(await Bert.Get(Service, history)).Text, (string)listed["latestMessage"]!])
        {
            Assert.Contains(shown, received);
            Assert.DoesNotContain(word, received);
        }
    }

    /// <summary>
    /// Creating the pair again from Bert's side returns the id already in the path. To an outsider
    /// the conversation does not exist (404), while starting one with a guest is forbidden (403)
    /// from either end.
    /// </summary>
    [Fact]
    public async Task A_pair_has_one_conversation_which_nobody_else_can_reach_and_a_guest_has_none()
    {
        var guest = await Guest("carl");

        Assert.Contains((string)(await Create(Bert, Anna)).Json["id"]!, history);
        Assert.Equal((404, 404), ((await guest.Get(Service, history)).Status, (await Write(guest, "hi")).Status));
        Assert.Equal((403, 403), ((await Create(guest, Anna)).Status, (await Create(Anna, guest)).Status));
    }

    /// <summary>
    /// Anna is the author in each case; the first word says whether she or Bert blocks or is muted.
    /// A muted receiver is listed as a reason and the message still gets 200, so a listed reason
    /// alone does not mean a refusal.
    /// </summary>
    [Theory]
    [InlineData("she blocks", "receiverNotAllowedChat", 403)]
    [InlineData("he blocks", "receiverNotAllowedChat", 403)]
    [InlineData("she is muted", "senderMuted", 403)]
    [InlineData("he is muted", "receiverMuted", 200)]
    public async Task Sending_keeps_to_what_the_permission_says(string trouble, string reason, int status)
    {
        var (one, other) = trouble.StartsWith("she", StringComparison.Ordinal) ? (Anna, Bert) : (Bert, Anna);
        if (trouble.EndsWith("blocks", StringComparison.Ordinal))
            Control.Block(one.ProfileId, other.ProfileId);
        else
            Control.Sanction(one.ProfileId, "muteforminutes", TimeSpan.FromMinutes(5));

        var permission = await Anna.Get(Service, $"/v1/legacy/profiles/{Anna.ProfileId}/conversations/profiles/{Bert.ProfileId}/permissions");

        Assert.Equal((reason, status), ((string?)permission.Json["disallowedReasons"]![0], (await Write(Anna, "hi")).Status));
    }

    [Fact]
    public async Task Too_long_and_too_many_messages_are_refused_and_not_stored()
    {
        Assert.Equal("unprocessableText", (string?)(await Write(Anna, new string('a', 321))).Json["reasonPhrase"]);

        var stored = 0;
        Answer answer;
        // The message is sent before the count is compared. The 100 only ends the loop if no quota
        // does, and the last answer is then a 200, which fails the check below.
        while ((answer = await Write(Anna, "hi")).Status == 200 && stored < 100)
            stored++;

        Assert.Equal("quotaExceeded", (string?)answer.Json["reasonPhrase"]);
        Assert.Equal(stored, (int)(await Bert.Get(Service, $"/v1/participants/{Bert.ProfileId}/conversations/unread")).Json["unreadMessages"]!);
    }

    [Fact]
    public async Task Whom_a_player_has_not_answered_cannot_fill_her_day_with_messages()
    {
        // While Bert is silent, only 200 to 215 of 230 messages arrive; after one answer from him
        // all 230 do.
        Assert.InRange(await Flood(), 200, 215);
        Assert.Equal(200, (await Bert.Post(Service, history, new JObject { ["MessageBody"] = "Yes?" })).Status);
        Assert.Equal(230, await Flood());

        // Without a ration of his own, which is whole again after half a minute.
        async Task<int> Flood()
        {
            var arrived = 0;
            for (var message = 0; message < 230; message++)
            {
                // This runs before messages 0, 10, 20 and so on: 23 steps of 26 seconds, just
                // under ten minutes for a flood. It keeps the short-term quota from deciding the
                // count.
                if (message % 10 == 0)
                    Control.AdvanceClock(TimeSpan.FromSeconds(26));
                arrived += (await Write(Anna, "hi")).Status == 200 ? 1 : 0;
            }

            return arrived;
        }
    }

    [Fact]
    public async Task A_message_that_is_sent_again_after_a_lost_answer_is_stored_once()
    {
        // Repeating the post with the same SendingId must leave one message, while the same text
        // under a new SendingId counts as another.
        var body = new JObject { ["MessageBody"] = "hi", ["SendingId"] = "first" };
        Control.LoseAnswerOnce("/history");
        Assert.Equal(504, (await Anna.Post(Service, history, body)).Status);
        var again = await Anna.Post(Service, history, body);
        body["SendingId"] = "second";
        await Anna.Post(Service, history, body);

        // The newest message comes first, so index 1 is the repeated one. Bert sees its messageId
        // but not the SendingId.
        Assert.Equal(["second", "first"], (await Anna.Get(Service, history)).Json.Select(message => (string?)message["SendingId"]));
        var received = (await Bert.Get(Service, history)).Json;
        Assert.Equal((again.Json["messageId"], null), (received[1]!["messageId"], (string?)received[1]!["SendingId"]));
    }

    /// <summary>
    /// The token gets 401 for messages, reservations and friend requests, but asking for the
    /// player's own sanction still works with it.
    /// </summary>
    [Fact]
    public async Task A_locked_player_leaves_his_room_and_can_do_nothing_with_his_token()
    {
        Control.Sanction(Anna.ProfileId, "lockforminutes", TimeSpan.FromHours(1));

        Assert.Equal("20090", (await bertInRoom.HeardUntil("20090"))[^1].Code);
        Assert.Equal((401, 401), ((await Write(Anna, "hi")).Status, (await Visitor.Reserve(Backend, Anna, "basic_plaza")).Status));
        Assert.Equal(401, (await Anna.Post("profilerelationships", $"/v2/profiles/{Anna.ProfileId}/relationships/requests", new JObject())).Status);
        Assert.Equal("lockforminutes", (string?)(await Anna.Get("profilemoderationsanctions", $"/v1/profiles/{Anna.ProfileId}/sanction")).Json["sanction"]);
    }

    /// <summary>
    /// The balance falls from 10 to 8 through one charge of 2, so the refused second greeting took
    /// nothing. After sixteen minutes the pause still holds, yet at that same moment VIP makes the
    /// next greeting possible.
    /// </summary>
    [Fact]
    public async Task A_greeting_is_charged_once_shown_to_the_room_and_then_has_a_pause()
    {
        Assert.Null(await Greet("StarGreeting"));
        Assert.Equal("StarGreeting", (string?)(await bertInRoom.HeardUntil("avt:auto"))[^1].Content["type"]);
        Assert.Equal("FailedNoMoreGreetingsAllowed", await Greet("StarGreeting"));
        Assert.Equal(8, Control.BalanceOf(Anna.ProfileId, "hard"));

        Control.AdvanceClock(TimeSpan.FromMinutes(16));
        await Anna.RefreshGrant();
        Assert.Equal("FailedNoMoreGreetingsAllowed", await Greet("StarGreeting"));
        Control.GrantVip(Anna.ProfileId, TimeSpan.FromDays(1));
        Assert.Null(await Greet("StarGreeting"));
    }

    /// <summary>
    /// An unknown type, too low a level and a block by Bert all leave the balance at 10. The
    /// message sent straight to his session in the room must not get past the block either.
    /// </summary>
    [Fact]
    public async Task A_greeting_that_is_refused_costs_nothing_and_none_crosses_a_block()
    {
        Assert.Equal("FailedDefinitionNotFound", await Greet("Wink"));
        Assert.Equal("FailedReceiverLevelTooLow", await Greet("RainbowGreeting"));
        Control.Block(Bert.ProfileId, Anna.ProfileId);
        Assert.NotNull(await Greet("StarGreeting"));
        await annaInRoom.Send("avt:auto", $"{{ receiverSessionId: {bertInRoom.SessionId} }}");

        Assert.DoesNotContain(await annaInRoom.Heard(), heard => heard.Code == "avt:auto");
        Assert.Equal(10, Control.BalanceOf(Anna.ProfileId, "hard"));
    }

    private static Task<Answer> Create(PlayerClient one, PlayerClient other) =>
        one.Post(Service, "/v1/conversations", new JObject { ["participants"] = new JArray(other.ProfileId, one.ProfileId) });

    private Task<Answer> Write(PlayerClient author, string text) => author.Post(Service, history, new JObject { ["MessageBody"] = text });

    /// <returns>Why it was refused, or null.</returns>
    private async Task<string?> Greet(string type) =>
        (string?)(await Anna.Persisted("SendGreetings", new JObject { ["greetingType"] = type, ["receiverProfileId"] = Bert.ProfileId }))
            .SelectToken("greetings.sendGreeting.error.reason");
}
