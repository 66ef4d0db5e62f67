/*
 * Tests giving, receiving and opening gifts from the inventory. Anna, who may give, and benny are
 * made anew for each test; Give looks up the inventory entry and sends it, Waiting reads the
 * receiver's gifts page by page, and Open hands the item over. Refusals mostly come back as an
 * error code inside a normal answer, so tests also check what the giver still owns and what waits
 * for the receiver. Time moves through Pass, which renews both players' grants.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class GiftTests : BackendFixture
{
    private const string Service = "edgegifts";
    private const string Hoodie = "girl_top_hoodie";
    private const string IceCream = "icecream";

    private PlayerClient anna = null!;
    private PlayerClient benny = null!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        (anna, benny) = (await Guest("Anna"), await Guest("Benny"));
        Control.AllowChat(anna.ProfileId);
        Control.AllowChat(benny.ProfileId);
        // Only anna is raised to the level at which giving begins; benny stays below it, and tests
        // that need him as a giver raise him themselves.
        Control.RaiseTo(anna.ProfileId, level: 8);
    }

    /// <summary>
    /// An error of null means the gift goes through. The pairs differ in one thing: a muted giver
    /// is stopped with words but not without, and the starlight top is refused until the receiver
    /// is a member.
    /// </summary>
    [Theory]
    [InlineData("blocks", Hoodie, "", "VYX2_GIFTS_UNDELIVERABLE")]
    [InlineData("is blocked", Hoodie, "", "VYX2_GIFTS_UNDELIVERABLE")]
    [InlineData("is muted", Hoodie, "Hello", "VYX2_GIFTS_MESSAGE_NOT_ALLOWED")]
    [InlineData("is muted", Hoodie, "", null)]
    [InlineData("", Hoodie, "For you, idiot", "VYX2_GIFTS_MESSAGE_REFUSED")]
    [InlineData("", "headwear_beanie", "", "VYX2_GIFTS_FRIENDITEMS")]
    [InlineData("", "girl_top_tee", "", null)]
    [InlineData("", "girl_top_starlight", "", "VYX2_GIFTS_VIPRECEIVE")]
    [InlineData("gives to a member", "girl_top_starlight", "", null)]
    public async Task A_gift_that_is_refused_stays_with_the_giver(string giver, string item, string message, string? error)
    {
        // The text picks the state to set up before the gift; an empty one sets up nothing.
        Action arrange = giver switch
        {
            "blocks" => () => Control.Block(anna.ProfileId, benny.ProfileId),
            "is blocked" => () => Control.Block(benny.ProfileId, anna.ProfileId),
            "is muted" => () => Control.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromHours(1)),
            "gives to a member" => () => Control.GrantVip(benny.ProfileId, TimeSpan.FromDays(1)),
            _ => () => { },
        };
        arrange();
        Control.GrantItem(anna.ProfileId, item);

        Assert.Equal(error, (string?)(await Give(anna, benny, item, message))["error"]);

        // An item is in exactly one place: refused, it is still anna's and nothing waits; given,
        // it has left her and one gift waits for benny.
        Assert.Equal(error is not null, Control.ItemsOf(anna.ProfileId).Contains(item));
        Assert.Equal(error is null ? 1 : 0, (await Waiting(benny))["gifts"]!.Count());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Nothing_is_given_to_who_can_never_open_it(bool isLocked)
    {
        Control.GrantItem(anna.ProfileId, Hoodie);
        // Two ways never to open a gift: a permanent lock, or an account that its owner has
        // closed.
        if (isLocked)
            Control.Sanction(benny.ProfileId, "lockpermanent", TimeSpan.FromDays(10_000));
        else
            await benny.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {}", new JObject { ["loginId"] = benny.LoginId, ["profileId"] = benny.ProfileId });

        Assert.Equal("VYX2_GIFTS_UNDELIVERABLE", (string?)(await Give(anna, benny, Hoodie))["error"]);
        Assert.Contains(Hoodie, Control.ItemsOf(anna.ProfileId));
    }

    [Fact]
    public async Task The_limit_begins_at_level_eight_and_counts_for_a_day()
    {
        Control.GrantItem(benny.ProfileId, Hoodie);
        // Benny owns the hoodie, so his level is what stops him.
        Assert.Equal("VYX2_GIFTS_LOCKED", (string?)(await Give(benny, anna, Hoodie))["error"]);

        Control.GrantItem(anna.ProfileId, IceCream, 5);
        // Starting at one o'clock keeps the next four tries within one day, whatever time the test
        // runs.
        await BeginANewDay();
        for (var given = 0; given < 3; given++)
            Assert.True((bool)(await Give(anna, benny, IceCream))["success"]!);
        // Two of the five pieces are left, so the refusal comes from the limit of three a day and
        // not from an empty stack.
        Assert.Equal("VYX2_GIFT_DAILY_LIMIT", (string?)(await Give(anna, benny, IceCream))["error"]);

        await BeginANewDay();
        Assert.True((bool)(await Give(anna, benny, IceCream))["success"]!);

        var first = await Waiting(benny, size: 3);
        var second = await Waiting(benny, size: 3, (string?)first["cursor"]);
        // Four gifts were given, so pages of three hold 3 and 1. Counting distinct ids shows that
        // no gift is on both pages, and the last page has no cursor.
        Assert.Equal(4, first["gifts"]!.Concat(second["gifts"]!).Select(gift => (string?)gift["giftId"]).Distinct().Count());
        Assert.Null((string?)second["cursor"]);
    }

    [Fact]
    public async Task Only_the_receiver_opens_a_gift_and_of_his_stack_only_that_piece_must_wait()
    {
        Control.RaiseTo(benny.ProfileId, level: 8);
        Control.GrantItem(benny.ProfileId, IceCream);
        Control.GrantItem(anna.ProfileId, IceCream);
        var id = (await Give(anna, benny, IceCream))["gift"]!["giftId"];

        Assert.False((bool)(await Open(anna, id))["success"]!);
        // Opening twice gives the same answer, and the count at the end shows that it brought one
        // piece, not two.
        Assert.Equal((await Open(benny, id)).ToString(), (await Open(benny, id)).ToString());

        // Benny now has two pieces, his own and the one from the gift. The first goes at once; the
        // second must wait, between 82,800 and 86,400 seconds.
        Assert.True((bool)(await Give(benny, anna, IceCream))["success"]!);
        Assert.InRange((int)(await Give(benny, anna, IceCream))["giftLimit"]!["waitTime"]!, 23 * 3600, 24 * 3600);
        await Pass(TimeSpan.FromHours(24));
        Assert.True((bool)(await Give(benny, anna, IceCream))["success"]!);
        // 1 own + 1 received - 2 given = 0; a second opening that added a piece would leave one
        // here.
        Assert.DoesNotContain(IceCream, Control.ItemsOf(benny.ProfileId));
    }

    [Fact]
    public async Task A_gift_that_is_sent_again_after_a_lost_answer_leaves_one_piece_of_the_stack()
    {
        Control.GrantItem(anna.ProfileId, IceCream, 3);
        // Names the mutation alone, so the inventory lookup that Give does first still gets its
        // answer.
        Control.LoseAnswerOnce("mutation GiveGifts");
        var lost = await Assert.ThrowsAnyAsync<Exception>(() => Give(anna, benny, IceCream, sendingId: "once"));
        Assert.Contains("504", lost.Message);

        // The lost call did give the item, so the same sendingId must succeed without giving
        // another. A stack is needed here: with a single item EntryOf would find no entry the
        // second time and throw.
        Assert.True((bool)(await Give(anna, benny, IceCream, sendingId: "once"))["success"]!);
        Assert.Single((await Waiting(benny))["gifts"]!);
        Assert.True((bool)(await Give(anna, benny, IceCream, sendingId: "twice"))["success"]!);
        Assert.Equal(2, (await Waiting(benny))["gifts"]!.Count());
    }

    [Fact]
    public async Task A_block_takes_the_message_off_a_gift_that_waits()
    {
        Control.GrantItem(anna.ProfileId, Hoodie);
        await Give(anna, benny, Hoodie, "For\nyou");
        // The line break in the message has become a space.
        Assert.Equal("For you", (string?)(await Waiting(benny))["gifts"]![0]!["message"]);

        Control.Block(benny.ProfileId, anna.ProfileId);

        // The block takes away the words, but the gift still waits and can be opened.
        var gift = Assert.Single((await Waiting(benny))["gifts"]!);
        Assert.Null((string?)gift["message"]);
        Assert.True((bool)(await Open(benny, gift["giftId"]))["success"]!);
    }

    [Fact]
    public async Task Who_has_reached_a_stranger_too_often_still_gives_without_words()
    {
        Control.GrantItem(anna.ProfileId, Hoodie);
        var begun = await anna.Post("gamemessaging", "/v1/conversations", new JObject { ["participants"] = new JArray(anna.ProfileId, benny.ProfileId) });
        // Sends 220 messages in bursts of ten with 26 seconds before each burst: 22 * 26 = 572
        // seconds, so all fall within ten minutes.
        for (var message = 0; message < 220; message++)
        {
            if (message % 10 == 0)
                Control.AdvanceClock(TimeSpan.FromSeconds(26));
            await anna.Post("gamemessaging", $"/v1/conversations/{begun.Json["id"]}/history", new JObject { ["MessageBody"] = "hi" });
        }

        Assert.Equal("VYX2_GIFTS_MESSAGE_NOT_ALLOWED", (string?)(await Give(anna, benny, Hoodie, "For you"))["error"]);
        // The refused try left the hoodie with anna, so the same piece can be given without words.
        Assert.True((bool)(await Give(anna, benny, Hoodie))["success"]!);
    }

    [Fact]
    public async Task Nobody_gives_what_is_anothers_or_reads_his_gifts()
    {
        Control.GrantItem(benny.ProfileId, Hoodie);
        // One set of variables serves all three queries below; the inventory entry is benny's
        // throughout.
        var variables = new JObject
        {
            ["giverProfileId"] = anna.ProfileId, ["receiverProfileId"] = benny.ProfileId, ["inventoryItemId"] = await EntryOf(benny, Hoodie),
            ["profileId"] = benny.ProfileId, ["pageSize"] = 1, ["direction"] = "Giving",
        };
        Assert.Equal("VYX2_GIFTS_NOT_OWNED", (string?)(await anna.Query(Service, "mutation GiveGifts", variables))["giveGift"]!["error"]);

        (variables["giverProfileId"], variables["receiverProfileId"]) = (benny.ProfileId, anna.ProfileId);
        // After the swap anna names benny as giver, and profileId has been his from the start.
        // Acting for another is refused by status, not by an error code in the answer, hence Ask.
        foreach (var query in (string[])["mutation GiveGifts", "query CheckGifts", "query GetGiftHistory"])
            Assert.Equal(403, (await anna.Ask(Service, query, variables)).Status);
    }

    [Fact]
    public async Task A_gift_brings_the_colours_of_its_giver_and_nothing_else_that_he_has_put_into_it()
    {
        // Builds an object 60 levels deep, {"a":{"a":...1...}}, to be hidden both beside the
        // colours and at the top level.
        var nested = string.Concat(Enumerable.Repeat("{\"a\":", 60)) + "1" + new string('}', 60);
        var copy = $$"""{ "ZephraData": { "Colors": "#FF0000FF", "More": {{nested}} }, "GameData": { "Size": 1e300, "Angle": "x" }, "Deep": {{nested}} }""";
        Control.AddItemCollects(anna.ProfileId, "VipGift", Hoodie);
        var waiting = (await anna.Get("profilecollects", $"/v3{anna.Game}/itemCollects")).Json["itemCollects"]![0]!;
        var claim = $"/v3{anna.Game}/itemCollectTypes/VipGift/itemCollects/{waiting["guid"]}/claim";
        // Claiming is the step that attaches the metadata to anna's hoodie, so it must come before
        // the gift.
        Assert.Equal(200, (await anna.Put("profilecollects", claim, new JObject { ["itemMetadata"] = copy })).Status);

        var gift = (await Give(anna, benny, Hoodie))["gift"]!;
        Assert.True((bool)(await Open(benny, gift["giftId"]))["success"]!);

        var entry = (await benny.Get("profileinventory", $"/v1{benny.Game}/inventory/items")).Json.First(entry => (string?)entry["objectId"] == Hoodie);
        // Of all that was put in, the colours and the size remain. The size of 1e300 arrives as
        // 2.0, the angle is dropped because it is text, and both nested objects are gone.
        Assert.Equal("""{"ZephraData":{"Colors":"#FF0000FF"},"GameData":{"Size":2.0}}""", entry["additionalData"]!.ToString(Newtonsoft.Json.Formatting.None));
    }

    /// <summary>
    /// Gifts are addressed by the id of the inventory entry, not by the item's name. First throws
    /// if the owner does not have the item.
    /// </summary>
    private static async Task<JToken?> EntryOf(PlayerClient owner, string item) =>
        (await owner.Get("profileinventory", $"/v1{owner.Game}/inventory/items")).Json.First(entry => (string?)entry["objectId"] == item)["id"];

    private static async Task<JToken> Give(PlayerClient giver, PlayerClient receiver, string item, string message = "", string? sendingId = null) =>
        (await giver.Query(Service, "mutation GiveGifts", new JObject
        {
            ["giverProfileId"] = giver.ProfileId, ["receiverProfileId"] = receiver.ProfileId, ["inventoryItemId"] = await EntryOf(giver, item), ["message"] = message, ["sendingId"] = sendingId,
        }))["giveGift"]!;

    private static async Task<JToken> Open(PlayerClient receiver, JToken? giftId) =>
        (await receiver.Query(Service, "mutation OpenGift", new JObject { ["giftId"] = giftId, ["receiverProfileId"] = receiver.ProfileId }))["openGift"]!;

    /// <summary>
    /// Returns one page, with the gifts and the cursor to pass in for the next page.
    /// </summary>
    private static async Task<JToken> Waiting(PlayerClient receiver, int size = 12, string? cursor = null) =>
        (await receiver.Query(Service, "query CheckGifts", new JObject { ["profileId"] = receiver.ProfileId, ["pageSize"] = size, ["cursor"] = cursor }))["gifts"]!;

    /// <summary>
    /// Leads to 01:00 UTC on the following day: at 22:00 it passes 25 - 22 = 3 hours, at 00:30 it
    /// passes 24.5.
    /// </summary>
    private Task BeginANewDay() => Pass(TimeSpan.FromHours(25) - Control.Now.UtcDateTime.TimeOfDay);

    private async Task Pass(TimeSpan time)
    {
        Control.AdvanceClock(time);
        await anna.RefreshGrant();
        await benny.RefreshGrant();
    }
}
