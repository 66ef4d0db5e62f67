/*
 * Tests comments below pages and news through the same queries that a game client sends. Before
 * each test three guests, anna, berta and carl, are allowed to chat and anna publishes a public
 * page, which makes her the owner of the thread that the helpers use by default. Write is for
 * comments that must be accepted and returns their id, Post is for reading the refusal, and both
 * go through Send. Blocks, sanctions, friendships and the passing of time are set directly on the
 * server through Control.
 */
using System.Collections.Concurrent;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Creations;

public sealed class CommentTests : BackendFixture
{
    private PlayerClient anna = null!;
    private PlayerClient berta = null!;
    private PlayerClient carl = null!;
    private string page = "";

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        anna = await Guest("anna");
        berta = await Guest("berta");
        carl = await Guest("carl");
        // Comments need this permission: dora, who is a guest without it, is refused in the test
        // of the chat rules.
        foreach (var player in (PlayerClient[])[anna, berta, carl])
            Control.AllowChat(player.ProfileId);
        // Publishing uses anna's client, so this must come after her login.
        page = await Publish("Public");
    }

    [Fact]
    public async Task A_thread_comes_in_pages_newest_first_and_keeps_the_places_of_what_was_deleted()
    {
        string[] ids = [await Write(berta, "one"), await Write(anna, "two"), await Write(carl, "three")];
        Assert.True(await Delete(berta, ids[0]));

        var first = await Page(berta, size: 2);
        Assert.Equal(["three", "two"], Texts(first));
        // The cursor of the first page leads to the remaining comment. The deleted one keeps its
        // place with an empty text, and a cursor of JSON null says that nothing follows.
        var last = await Page(berta, size: 2, (string?)first["cursor"]);
        Assert.Equal((true, "", JTokenType.Null), ((bool)last["comments"]![0]!["deleted"]!, (string?)last["comments"]![0]!["text"], last["cursor"]!.Type));
        // Three were written and one deleted, so the count is 2, although the pages still show
        // three places. An unknown thread counts 0 and is no error.
        Assert.Equal((2, 0), (await Count(berta, "UGC", page), await Count(berta, "UGC", "nothing")));
    }

    [Fact]
    public async Task Who_did_not_get_the_answer_and_sends_the_same_again_has_written_it_once()
    {
        // Equal ids show that the second call returned the first comment instead of adding
        // another.
        Assert.Equal(await Write(berta, "Ahoy!"), await Write(berta, "Ahoy!"));
        // After six minutes the same text counts as a new comment, so three calls leave two
        // comments.
        Control.AdvanceClock(TimeSpan.FromMinutes(6));
        await Write(berta, "Ahoy!");
        Assert.Equal(2, await Count(berta, "UGC", page));
    }

    [Fact]
    public async Task Comments_follow_the_rules_of_the_chat()
    {
        Assert.Equal("Rejected by moderation", await Post(berta, "You are stupid"));
        Assert.Equal("Rejected for safety", await Post(berta, "Look at www.page.com"));
        // An author other than the player who sends is refused, so nobody writes in the name of
        // carl.
        Assert.Equal("Forbidden", await Post(berta, "Hello", author: carl.ProfileId));
        Assert.Equal("Forbidden", await Post(berta, "Hello", thread: await Publish("Private")));
        var guest = await Guest("dora");
        Assert.Equal("Forbidden", await Post(guest, "Hello"));
        // The mute comes last because it would refuse berta's posts for its own reason and hide
        // the ones checked above.
        Control.Sanction(berta.ProfileId, "muteforminutes", TimeSpan.FromMinutes(5));
        Assert.Equal("Forbidden", await Post(berta, "Hello"));
    }

    [Fact]
    public async Task An_owner_still_gets_the_comment_of_a_player_whom_he_has_blocked_and_can_delete_it()
    {
        var insult = await Write(carl, "Nice");
        await Write(berta, "Hello");

        Control.Block(berta.ProfileId, carl.ProfileId);
        // Berta blocked carl but still reads both comments, newest first. The block works the
        // other way: carl no longer sees hers, and his count falls to 1 to match.
        Assert.Equal(["Hello", "Nice"], Texts(await Page(berta)));
        Assert.Equal(("Nice", 1), (Assert.Single(Texts(await Page(carl))), await Count(carl, "UGC", page)));

        // A block by the owner goes further than one by another reader: carl can no longer write
        // here and does not even see his own comment, while anna keeps it in view so that she can
        // delete it.
        Control.Block(anna.ProfileId, carl.ProfileId);
        Assert.Equal("Forbidden", await Post(carl, "Hello"));
        Assert.Empty(Texts(await Page(carl)));
        Assert.Equal(["Hello", "Nice"], Texts(await Page(anna)));
        Assert.True(await Delete(anna, insult));
        Assert.Equal(["Hello", ""], Texts(await Page(berta)));
    }

    [Fact]
    public async Task What_a_locked_player_has_written_is_read_by_nobody_until_the_lock_ends()
    {
        await Write(carl, "Nice");
        await Write(berta, "Hello");

        Control.Sanction(carl.ProfileId, "lockforminutes", TimeSpan.FromMinutes(30));
        Assert.Equal(("Hello", 1), (Assert.Single(Texts(await Page(anna))), await Count(anna, "UGC", page)));

        // The lock lasts 30 minutes. One minute after its end the comment is back in its old
        // place, so it was hidden and not deleted.
        Control.AdvanceClock(TimeSpan.FromMinutes(31));
        Assert.Equal(["Hello", "Nice"], Texts(await Page(anna)));
    }

    [Fact]
    public async Task Only_its_author_and_the_owner_of_the_page_delete_a_comment()
    {
        var (first, second) = (await Write(berta, "one"), await Write(berta, "two"));
        await Write(berta, "three");
        // Tuple items are evaluated from left to right: carl, a mere reader, fails first, and then
        // anna succeeds as owner with the comment still there.
        Assert.Equal((false, true), (await Delete(carl, first), await Delete(anna, first)));

        // The variables travel as JSON text within the JSON body, not as a nested object.
        var all = new JObject
        {
            ["query"] = "mutation ReportComment($profileIdToHaveCommentsDeleted: String!) { deleteAllComments(input: {}) { success } }",
            ["variables"] = new JObject { ["profileIdToHaveCommentsDeleted"] = berta.ProfileId }.ToString(),
        };
        await carl.Post("edgereports", "", all);
        // Carl's request removes nothing on a page that is not his: of berta's three comments,
        // "two" and "three" are left after the single deletion above. The same request from anna
        // clears both.
        Assert.Equal(2, await Count(anna, "UGC", page));
        await anna.Post("edgereports", "", all);
        Assert.Equal(0, await Count(anna, "UGC", page));
        Assert.False(await Delete(berta, second + "x"));
    }

    [Fact]
    public async Task Players_love_comments_also_below_news()
    {
        var comment = await Write(berta, "Finally!", thread: "shop", entityType: "NEWS");
        var path = $"/reactions/sources/comments/entities/{comment}";
        await carl.Post("profilereactions", $"/v1/profiles/{carl.ProfileId}{path}", new JObject { ["reactionTypeId"] = "loveit" });

        // Carl reads the page himself because "reacted" tells whether the reader is among those
        // counted.
        var loved = (await Page(carl, thread: "shop", entityType: "NEWS"))["comments"]![0]!["reactions"]![0]!;
        Assert.Equal(("loveit", 1, true), ((string?)loved["reactionTypeId"], (int)loved["count"]!, (bool)loved["reacted"]!));
        await carl.Send(HttpMethod.Delete, "profilereactions", $"/v1/profiles/{carl.ProfileId}{path}");
        Assert.Empty((await carl.Get("profilereactions", "/v1" + path)).Json);
    }

    [Fact]
    public async Task An_owner_hears_of_all_that_friends_write_and_of_strangers_once_a_day()
    {
        Control.Befriend(anna.ProfileId, carl.ProfileId);
        await using var socket = await PresenceLine.Open(Backend, anna, "run");
        socket.Expect("11");
        var heard = new BlockingCollection<string>();
        // Messages without a comment text are passed over, so other news on this line cannot
        // disturb the expected order.
        socket.Listen(message =>
        {
            if (message["messageContent"]!["commentText"] is { } text)
                heard.Add((string)text!);
        });

        await Write(berta, "stranger");
        await Write(carl, "friend");
        await Write(berta, "stranger again");
        await Write(carl, "friend again");
        Control.AdvanceClock(TimeSpan.FromDays(1));
        // Berta renews her grant once the clock has moved on a day, before she writes again.
        await berta.RefreshGrant();
        await Write(berta, "stranger tomorrow");

        // Take blocks until a message arrives, which waits for the socket without a delay.
        // "stranger again" is missing because berta, no friend of anna, had been announced that
        // day; had it been sent, it would stand third and fail the comparison.
        Assert.Equal(["stranger", "friend", "friend again", "stranger tomorrow"], Enumerable.Range(0, 4).Select(_ => heard.Take()));
    }

    private static IEnumerable<string?> Texts(JToken page) => page["comments"]!.Select(comment => (string?)comment["text"]);

    /// <summary>
    /// The selection in the query is empty, yet the answer has the fields read here; the other
    /// queries below rely on this too.
    /// </summary>
    private static async Task<bool> Delete(PlayerClient player, string id) => (bool)(await player.Query(
        "edgecomments", "mutation DeleteComment($commentId: ID!) {}", new JObject { ["commentId"] = id }))["deleteComment"]!["success"]!;

    private static async Task<int> Count(PlayerClient player, string entityType, string thread) => (int)(await player.Query(
        "edgecomments", "query GetCommentsCount($threadId: ID!) {}", new JObject { ["entityType"] = entityType, ["threadId"] = thread }))["count"]!["count"]!;

    private async Task<string> Publish(string privacy)
    {
        var record = new JObject { ["resourceType"] = "PgcV1", ["data"] = Records.Bson([]) };
        var book = new JObject { ["Type"] = "ArtBooks", ["PrivacyStatus"] = privacy, ["Title"] = "Page", ["Resources"] = new JArray(record) };
        return (string)(await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(book))).Json["id"]!;
    }

    /// <summary>
    /// An empty cursor asks for the newest comments; a later page needs the cursor from the answer
    /// before it.
    /// </summary>
    private async Task<JToken> Page(PlayerClient player, int size = 10, string? cursor = "", string? thread = null, string entityType = "UGC") => (await player.Query(
        "edgecomments", "query GetComments($threadId: ID!) {}",
        new JObject { ["entityType"] = entityType, ["threadId"] = thread ?? page, ["pageSize"] = size, ["cursor"] = cursor }))["comments"]!;

    private async Task<JToken> Send(PlayerClient player, string text, string? thread, string entityType, string? author) => (await player.Query(
        "edgecomments", "mutation SendComment($text: String!) {}",
        new JObject { ["entityType"] = entityType, ["threadId"] = thread ?? page, ["text"] = text, ["author"] = author ?? player.ProfileId }))["postComment"]!;

    /// <summary>
    /// A refused comment has no id to read, so the test stops here instead of going on without it.
    /// </summary>
    private async Task<string> Write(PlayerClient player, string text, string? thread = null, string entityType = "UGC") =>
        (string)(await Send(player, text, thread, entityType, null))["comment"]!["commentId"]!;

    /// <summary>
    /// Returns only the error, so a test can compare the exact reason of a refusal.
    /// </summary>
    private async Task<string?> Post(PlayerClient player, string text, string? thread = null, string? author = null) =>
        (string?)(await Send(player, text, thread, "UGC", author))["error"];
}
