/*
 * Checks through a running backend who may show a creation to others, with which words, things,
 * people and pictures, and how lists, limits and closed accounts treat it. In most tests anna
 * makes the works and berta looks at them as a stranger would. Save and Change upload a record as
 * anna and return the answer unchecked, while ListOf and TitleSeenBy read back what a player gets
 * to see. Control reaches into the backend directly to grant, mute, befriend or move the clock, so
 * the order of these calls and the uploads is part of what is tested.
 */
using System.Diagnostics;
using System.Text;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Shops;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Creations;

public sealed class PublishingTests : BackendFixture
{
    /// <summary>
    /// Both are set in InitializeAsync, which xUnit awaits before each test on a new instance, so
    /// no test meets the players of another.
    /// </summary>
    private PlayerClient anna = null!;
    private PlayerClient berta = null!;

    /// <summary>Just after midnight, so that no day ends during a test.</summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // At 15:30 this adds 8:30 hours. The guests are made only afterwards, so that their
        // sessions begin at the new time.
        Control.AdvanceClock(TimeSpan.FromDays(1) - Control.Now.UtcDateTime.TimeOfDay);
        (anna, berta) = (await Guest("anna"), await Guest("berta"));
    }

    [Theory]
    [InlineData("My page", "")]
    [InlineData("", "Hi")]
    public async Task A_guest_keeps_any_words_for_himself_and_shows_none(string title, string text)
    {
        Assert.Equal(403, (await Save("ArtBooks", "Public", title, text)).Status);
        // The same words are accepted as long as the page is private, and the refusal comes when
        // it is to be published. The page itself survives that refusal, since it can be published
        // below once anna may chat.
        var page = await Save("ArtBooks", "Private", title, text);
        Assert.Equal((200, 403), (page.Status, (await Change(page, new { PrivacyStatus = "Public" })).Status));

        Control.AllowChat(anna.ProfileId);
        Assert.Equal(200, (await Change(page, new { PrivacyStatus = "Public" })).Status);
    }

    /// <summary>Otherwise somebody with many accounts could bury what all others make.</summary>
    [Theory]
    [InlineData("ArtBooks", 403)]
    [InlineData("Looks", 403)]
    [InlineData("Movies", 403)]
    [InlineData("MyHome", 200)]
    [InlineData("profilepopup", 200)]
    public async Task Who_may_not_write_to_others_shows_nothing_new_even_without_words(string type, int status)
    {
        Assert.Equal(status, (await Save(type, "Public")).Status);
        // Going from private to friends has to give the same result as publishing at once, or a
        // private copy would be a way round the rule. Saving privately works for all five types.
        Assert.Equal((200, status), ((await Save(type, "Private")).Status, (await Change(await Save(type, "Private"), new { PrivacyStatus = "Friends" })).Status));
    }

    [Fact]
    public async Task Words_pass_the_filter_and_the_mute_before_others_can_read_them()
    {
        Control.AllowChat(anna.ProfileId);
        var page = await Save("ArtBooks", "Public", "My page", "Welcome");
        Assert.Equal(200, page.Status);

        foreach (var (title, text) in (ValueTuple<string, string>[])[("You are stupid", ""), ("", "Add me on")])
        {
            // Showing to friends is filtered like showing to everyone, and so is a change to a
            // page that is already public. The refused changes must leave the page as it was,
            // because the checks after the loop count on "My page" and "Welcome".
            Assert.Equal((422, 422, 422), (
                (await Save("ArtBooks", "Public", title, text)).Status,
                (await Save("ArtBooks", "Friends", title, text)).Status,
                (await Change(page, new { Title = title, Resources = Record(text) })).Status));
            // A private page is not filtered when it is saved, so the stored words have to be
            // checked when only the privacy changes.
            Assert.Equal(422, (await Change(await Save("ArtBooks", "Private", title, text), new { PrivacyStatus = "Public" })).Status);
        }

        Control.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromMinutes(5));
        // A mute stops new words only. "Hello" is refused as a title and also as a second text
        // beside the known "Welcome", but sending exactly the stored title and text again goes
        // through.
        Assert.Equal((403, 403, 200), (
            (await Change(page, new { Title = "Hello" })).Status,
            (await Change(page, new { Resources = Record("Welcome", "Hello") })).Status,
            (await Change(page, new { PrivacyStatus = "Public", Title = "My page", Resources = Record("Welcome") })).Status));
        Assert.Equal("My page", await TitleSeenBy(berta, page));
    }

    [Fact]
    public async Task A_guests_home_is_open_to_all_and_its_title_is_not()
    {
        var home = await Save("MyHome", "Public", "Call 0123456789", "");
        // Unlike an art book, the home is accepted with its title, which is then held back from
        // others. Its owner still sees it, so she gets no hint from the title alone.
        Assert.Equal((200, null, "Call 0123456789"), (home.Status, await TitleSeenBy(berta, home), await TitleSeenBy(anna, home)));
        Assert.Null((string?)Assert.Single((await ListOf("MyHome"))!)["title"]);

        var clean = await Save("MyHome", "Public", "Cat house", "");
        Control.AllowChat(anna.ProfileId);
        // Berta asks for a place in both homes after anna may chat. From then on the harmless
        // title is shown, while the one with the number stays hidden.
        await Task.WhenAll(Visit(home), Visit(clean));
        Assert.Equal((null, "Cat house"), (await TitleSeenBy(berta, home), await TitleSeenBy(berta, clean)));
        // The first change does not mention the title and is still refused, because the stored one
        // would now be shown and does not pass. The second replaces it and is accepted, so the
        // order of the two matters.
        Assert.Equal((422, 200), ((await Change(home, new { Resources = Record("") })).Status, (await Change(home, new { Title = "My home" })).Status));
        Assert.Equal("My home", await TitleSeenBy(berta, home));

        Control.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromMinutes(5));
        // The mute leaves a title alone that others could already read, even when it is sent again
        // with new resources.
        Assert.Equal((200, "My home"), ((await Change(home, new { Title = "My home", Resources = Record("") })).Status, await TitleSeenBy(berta, home)));
        Assert.Equal((200, null), ((await Change(home, new { Title = "My castle" })).Status, await TitleSeenBy(berta, home)));
        // Sent a second time, "My castle" equals the stored title. It must still stay hidden, or
        // repeating a title would be enough to get it past the mute.
        Assert.Equal((200, null), ((await Change(home, new { Title = "My castle" })).Status, await TitleSeenBy(berta, home)));

        Task Visit(Answer home) => berta.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/reservations/", new JObject
        {
            ["joinType"] = "FindRoomByType",
            ["roomType"] = "chatroom",
            ["parameters"] = new JObject { ["LoadMode"] = "UGC", ["UgcId"] = home.Json["id"] },
        });
    }

    [Fact]
    public async Task What_was_published_counts_for_the_day_even_when_it_is_gone()
    {
        Control.AllowChat(anna.ProfileId);
        // Each work is deleted right after it is published, so nothing is left to count in the
        // list of works. The 20 must be remembered apart from them.
        for (var i = 0; i < 20; i++)
            Assert.Equal(204, (await anna.Send(HttpMethod.Delete, "profilegeneratedcontent", Path(await Save("Looks", "Public")))).Status);

        var kept = await Save("Looks", "Private");
        // The private work is saved although the limit is reached, and only publishing it is
        // refused. So the limit covers both ways to the public.
        Assert.Equal((429, 200, 429), ((await Save("Looks", "Public")).Status, kept.Status, (await Change(kept, new { PrivacyStatus = "Public" })).Status));
        // Each type has its own count, so an art book still goes through. "Look" is not a known
        // type and is refused as such, not for the limit.
        Assert.Equal((200, 422), ((await Save("ArtBooks", "Public")).Status, (await Save("Look", "Public")).Status));

        Control.GrantVip(anna.ProfileId, TimeSpan.FromHours(1));
        // Publishing the kept work makes it number 21. The change after that touches a work that
        // is already public and must not count again, and neither do the refused attempts above,
        // hence 21 of 50 below.
        Assert.Equal((200, 200), ((await Change(kept, new { PrivacyStatus = "Public" })).Status, (await Change(kept, new { Title = "" })).Status));
        var limit = Assert.Single((await anna.Get("profilegeneratedcontent", $"/v2{anna.Game}/dailylimits/Looks")).Json);
        Assert.Equal((50, 21), ((int)limit["limit"]!, (int)limit["used"]!));
    }

    [Fact]
    public async Task A_page_that_was_kept_private_is_the_newest_when_it_is_published()
    {
        Control.AllowChat(anna.ProfileId);
        // The private movie is saved first and would come last by its age. Its duration is a text
        // in the record and has to arrive as the number 12; the empty one of the other arrives as
        // 0.
        var (first, second) = (await Save("Movies", "Private", "", [], "12"), await Save("Movies", "Public"));
        Assert.Equal([Id(second)], (await ListOf("Movies"))!.Select(movie => (string?)movie["id"]));

        await Change(first, new { PrivacyStatus = "Public" });

        Assert.Equal([(Id(first), 12, 0), (Id(second), 0, 0)], (await ListOf("Movies"))!.Select(movie => ((string?)movie["id"], (int)movie["duration"]!, (int)movie["commentCount"]!)));
    }

    [Fact]
    public async Task What_its_maker_has_changed_last_comes_first_for_him_and_stays_where_it_was_for_others()
    {
        Control.AllowChat(anna.ProfileId);
        var works = new List<Answer>();
        for (var i = 0; i < 5; i++)
            works.Add(await Save("Looks", i == 1 ? "Private" : "Public", $"{i}"));
        // The titles stay the same, so that they can serve as labels below. Sending an unchanged
        // title still counts as a change for the maker's own order.
        foreach (var i in (int[])[0, 1])
            await Change(works[i], new { Title = $"{i}" });

        // Others see the public works by age, newest first, without 1, and 0 stays last despite
        // its change. For anna the two changed ones lead, 1 before 0 because it was changed later,
        // and then come 4, 3 and 2.
        Assert.Equal(("4320", "10432"), (Titles(await ListOf("Looks")), Titles((await PageOfAnna(10))["entries"])));

        // Neither a change nor a deletion between two pages makes her see a work twice or miss one.
        var first = await PageOfAnna(3);
        // After this and the deletion her order is 0, 1, 3, 2. A next page that just skipped three
        // works would give only 2 and miss 3, so nextPage has to mark a place in the order and not
        // a count.
        await Change(works[0], new { Title = "0" });
        await anna.Send(HttpMethod.Delete, "profilegeneratedcontent", Path(works[4]));
        Assert.Equal(("104", "32"), (Titles(first["entries"]), Titles((await PageOfAnna(3, first["nextPage"]))["entries"])));

        static string Titles(JToken? works) => string.Concat(works!.Select(work => (string?)work["title"]));

        async Task<JToken> PageOfAnna(int size, JToken? page = null) => (await anna.Query(
            "edgeugc", "query GetUserUGCs", new JObject { ["profileId"] = anna.ProfileId, ["contentType"] = "Looks", ["pageSize"] = size, ["page"] = page }))["recentUgcsByProfile"]!;
    }

    [Fact]
    public async Task The_best_loved_come_first_and_only_hearts_of_others_that_were_not_taken_back_count_once_each()
    {
        // The works are made from left to right, so "own" is the oldest and "latest" the newest,
        // which decides between equal ones.
        var (own, lost, twice, old, latest) = (Show("own"), Show("lost"), Show("twice"), Show("old"), Show("latest"));
        Control.Love(anna.ProfileId, own);
        Control.Love(berta.ProfileId, lost);
        await berta.Send(HttpMethod.Delete, "profilereactions", $"/v1/profiles/{berta.ProfileId}/reactions/sources/profilegeneratedcontent/entities/{lost}");
        Control.Love(berta.ProfileId, twice);
        Control.Love(berta.ProfileId, twice);
        foreach (var name in (string[])["carl", "dora"])
            Control.Love(Control.AddLookalike(anna.ProfileId, name), old);

        var best = await berta.Query("edgeugc", "query GetTopUGCs", new JObject { ["contentType"] = "Looks", ["timeScope"] = "ALL_TIME", ["pageSize"] = 5 });

        // The hearts that count are 2 for old and 1 for twice. The others have none and follow
        // from newest to oldest; if the heart taken back or the maker's own still counted, its
        // work would stand before latest.
        Assert.Equal([old, twice, latest, lost, own], best["topUgcs"]!["entries"]!.Select(entry => (string)entry["id"]!));

        string Show(string title) => Control.AddCreation(anna.ProfileId, "Looks", title, [1]);
    }

    [Fact]
    public async Task Who_saw_a_home_before_it_became_private_finds_neither_its_files_nor_its_door()
    {
        var home = await Save("MyHome", "Public");
        // The id of the file is remembered while the home is public, as a visitor's game could
        // have done. Afterwards the same id must lead nowhere for her.
        var file = (string?)home.Json["resources"]![0]!["id"];
        Assert.Equal((200, 200), ((await berta.Get("ugccdn", $"/{file}")).Status, await Enter(berta)));

        var closed = await Change(home, new { PrivacyStatus = "Private" });

        Assert.Equal((404, 404), ((await berta.Get("ugccdn", $"/{file}")).Status, await Enter(berta)));
        // The owner takes the id from the answer to the change, so this does not depend on the old
        // id still being valid.
        Assert.Equal((200, 200), ((await anna.Get("ugccdn", $"/{closed.Json["resources"]![0]!["id"]}")).Status, await Enter(anna)));

        async Task<int> Enter(PlayerClient player) => (await player.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/reservations/", new JObject
        {
            ["joinType"] = "FindRoomByType",
            ["roomType"] = "chatroom",
            ["parameters"] = new JObject { ["LoadMode"] = "UGC", ["UgcId"] = Id(home) },
        })).Status;
    }

    [Fact]
    public async Task No_text_is_long_enough_to_keep_the_backend_busy()
    {
        // One clock runs over all three requests, so 20 seconds is the bound for the sum and
        // includes sending them.
        var start = Stopwatch.GetTimestamp();
        var answer = await anna.Query("edgeugc", "query PreCheckText($text: String!) {}", new JObject { ["text"] = new string('a', 200_000) });
        Assert.False((bool)answer["preCheckText"]!["isMessageOk"]!);

        Control.AllowChat(anna.ProfileId);
        // Ten texts of 4,000 letters, 40,000 in all, are still read and accepted. A thousand of
        // them, four million letters, are refused as a whole.
        Assert.Equal(200, (await Save("ArtBooks", "Public", "", [.. Enumerable.Repeat(new string('a', 4_000), 10)])).Status);
        Assert.Equal(422, (await Save("ArtBooks", "Public", "", [.. Enumerable.Repeat(new string('a', 4_000), 1_000)])).Status);
        Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 0, 20);
    }

    [Fact]
    public async Task Avatars_that_nobody_wears_give_way_to_newer_ones()
    {
        var worn = (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Records.Avatar())).Json["id"];
        await anna.Post("profileattributes", $"/v1{anna.Game}/attributes", new JObject { ["avatarId"] = worn });

        var ids = new List<JToken?> { worn };
        for (var i = 0; i < 6; i++)
            ids.Add((await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Records.Avatar())).Json["id"]);

        var found = await Task.WhenAll(ids.Select(async id => (await anna.Get("profilegeneratedcontent", $"/v2/profiles/content/{id}")).Status));
        // The first avatar is the oldest and remains because anna wears it. Of the six later ones
        // only the newest three are left. Anna asks for her own avatars, so a 404 means that one
        // is gone and not just hidden from her.
        Assert.Equal([200, 404, 404, 404, 200, 200, 200], found);
    }

    [Fact]
    public async Task A_home_shows_as_many_pieces_as_were_bought()
    {
        // This town has a content folder of its own in which the stool is the only item, so prices
        // and stock do not hang on the real content. The folder given to the server is the parent
        // of "seed".
        var seed = Directory.CreateTempSubdirectory("vyx2-content-").CreateSubdirectory("seed");
        await File.WriteAllTextAsync(System.IO.Path.Combine(seed.FullName, "tags.json"), """{ "home": "73" }""");
        await File.WriteAllTextAsync(System.IO.Path.Combine(seed.FullName, "shops.json"), """[{ "id": "1", "lookUpId": "homes" }]""");
        await File.WriteAllTextAsync(
            System.IO.Path.Combine(seed.CreateSubdirectory("items").FullName, "home.json"),
            """[{ "id": "stool", "severalTimes": true, "tags": ["home"], "sold": [{ "shop": "homes", "soft": 40 }] }]""");
        await using var town = await LocalBackendServer.StartAsync(new LocalBackendOptions { ContentFolder = seed.Parent!.FullName });
        using var owner = await PlayerClient.Guest(town, "owner");
        town.Control.Grant(owner.ProfileId, "soft", 100);
        var shop = (await owner.Get("shopinventory", "/v1/shops/1/listings")).Json[0]!;
        // The same line stands twice in one order, which buys two stools for 80 of the 100
        // granted. That is why two pieces pass below and three do not.
        var line = new JObject { ["id"] = shop["Id"], ["shop"] = "1" };

        Assert.Equal(200, (await owner.Post("shoppurchase", $"/v1/games/{town.Settings.GameId}/profiles/{owner.ProfileId}/items/purchase", new JArray(line, line))).Status);

        Assert.Equal((200, 403), (await Furnish(Room(2)), await Furnish(Room(3))));

        // All of these the game reads as the same home, or takes for too much.
        foreach (var blank in (string[])[" ", "\n", "/**/", "\0"])
            Assert.Equal((200, 403), (await Furnish(blank + Room(2)), await Furnish(blank + Room(3))));
        // Each spelling of the asset has to count as a stool. With two the room passes, with three
        // it is refused, which shows that the name was both recognised and counted.
        foreach (var key in (string[])["props/stool", "props/homes/stool", "atlas[stool]", "stool_preview", "stool_asset", "carriable_stool", "stool_asset?sit"])
            Assert.Equal((200, 403), (await Furnish(Room(2).Replace("stool", key)), await Furnish(Room(3).Replace("stool", key))));
        // Only the outer brace is cut off, so the room gets a second "Elements" that is empty. A
        // check that kept just the last of two equal names would find no stools at all.
        Assert.Equal(403, await Furnish(Room(3).TrimEnd('}') + ", \"Elements\": [] }"));
        Assert.Equal(403, await Furnish(Room(3).TrimEnd('}') + $", \"Deep\": {new string('[', 100)}{new string(']', 100)} }}"));
        Assert.Equal(400, await Furnish("{ \"Elements\": [" + string.Concat(Enumerable.Repeat("[],", 300_000)) + "[]] }"));
        // One stool is written out and named twice more by reference. Whoever counted only written
        // names would find one piece where three could be meant, so such a record is refused as
        // malformed.
        Assert.Equal(400, await Furnish("""{ "Elements": [{ "$id": "1", "AssetName": "stool" }, { "$ref": "1" }, { "$ref": "1" }] }"""));
        // The same room is sent as a Base64 text and as a list of numbers instead of bytes.
        // Neither form may carry three stools past the count.
        Assert.Equal((400, 400), (await Save(Convert.ToBase64String(Encoding.UTF8.GetBytes(Room(3)))), await Save(new JArray(Encoding.UTF8.GetBytes(Room(3)).Select(one => (int)one)))));
        seed.Parent.Delete(recursive: true);

        static string Room(int pieces) =>
            new JObject { ["Elements"] = new JArray(Enumerable.Range(0, pieces).Select(_ => new JObject { ["AssetName"] = "stool" })) }.ToString();

        Task<int> Furnish(string room) => Save(Encoding.UTF8.GetBytes(room));

        // Takes a token and not bytes, so that the content can also be sent in the wrong form. It
        // hides the Save of the class, because here the owner in the other town uploads.
        async Task<int> Save(JToken content)
        {
            var record = new JObject { ["Content"] = content };
            return (await owner.Upload(HttpMethod.Post, $"/v2{owner.Game}/content", Records.Bson(new JObject
            {
                ["Type"] = "MyHome",
                ["PrivacyStatus"] = "Public",
                ["Resources"] = new JArray(new JObject { ["resourceType"] = "PgcV1", ["data"] = Records.Bson(record) }),
            }))).Status;
        }
    }

    [Fact]
    public void A_guest_has_less_room_than_who_has_registered()
    {
        // 45 million bytes fit for a guest, and 6 million more do not. After registering the same
        // 51 million are accepted. Control calls the backend without a request, so the refusal
        // arrives as an exception and not as a status.
        Control.AddCreation(anna.ProfileId, "Looks", "", new byte[45_000_000]);
        Assert.Throws<Refusal>(Another);

        Control.Register(anna.ProfileId);
        Another();

        void Another() => Control.AddCreation(anna.ProfileId, "Looks", "", new byte[6_000_000]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Nobody_lets_strangers_act_and_a_block_hides_a_work_in_which_somebody_acts(bool isNamed)
    {
        var clara = await Guest("clara");
        Control.AllowChat(anna.ProfileId);
        // Anna gets every item of the page that the catalogue knows, so that a refusal below can
        // only be about the people shown and not about things she has not paid for.
        GrantThingsOf(Castle(berta), _ => anna);

        var refusal = (await Show(berta)).Json;
        // The answer names whom anna may not show, so that her game can tell her. Herself she may
        // show without asking.
        Assert.Equal((200, "strangerShown", berta.ProfileId), ((await Show(anna)).Status, (string?)refusal["reasonPhrase"], (string?)Assert.Single(refusal["players"]!)));
        Control.Befriend(anna.ProfileId, berta.ProfileId);
        var page = await Show(berta);
        Assert.Equal((200, 1), (await Seen(clara, page), (await ListOf("ArtBooks"))!.Count(entry => (string?)entry["id"] == Id(page))));

        Control.Block(berta.ProfileId, anna.ProfileId);

        // The block comes from the person shown, not from the maker, and hides the page even from
        // clara, who has nothing to do with either. Only the maker still sees it.
        Assert.Equal((404, 200), (await Seen(clara, page), await Seen(anna, page)));
        Assert.DoesNotContain(Id(page), (await ListOf("ArtBooks"))!.Select(entry => (string?)entry["id"]));

        Task<Answer> Show(PlayerClient actor) => anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(new JObject
        {
            ["Type"] = "ArtBooks",
            ["PrivacyStatus"] = "Public",
            ["ParticipantIds"] = isNamed ? new JArray(actor.ProfileId) : null,
            ["Resources"] = isNamed ? Record() : Page(Castle(actor)),
        }));

        static async Task<int> Seen(PlayerClient player, Answer page) => (await player.Get("profilegeneratedcontent", $"/v2/profiles/content/{Id(page)}")).Status;
    }

    /// <summary>Asking for each of so many players would keep everybody waiting.</summary>
    [Fact]
    public async Task Nobody_shows_more_players_than_could_have_left_the_town()
    {
        Control.AllowChat(anna.ProfileId);
        Assert.Equal((200, 403), ((await Show(10)).Status, (await Show(1_000)).Status));

        Task<Answer> Show(int players)
        {
            // All members of this object have the same name. A reader that kept only the last
            // would see one player in both cases and let the thousand through.
            var content = string.Join(", ", Enumerable.Range(0, players).Select(number => $"\"ProfileId\": \"nobody {number}\""));
            return anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(new JObject
            {
                ["Type"] = "ArtBooks",
                ["PrivacyStatus"] = "Public",
                ["Resources"] = Page(Records.Bson(new JObject { ["Content"] = Encoding.UTF8.GetBytes($"{{ {content} }}") })),
            }));
        }
    }

    [Fact]
    public async Task Who_blocks_somebody_in_her_page_is_told_that_only_she_sees_it_and_cannot_enter_it()
    {
        Control.AllowChat(anna.ProfileId);
        Control.Befriend(anna.ProfileId, berta.ProfileId);
        Control.AdvanceToCompetitionOf("ArtBooks");
        // Logging in follows the jump of the clock to the competition, so that the session belongs
        // to the new time.
        await anna.LogIn("GB|anna", "secret");
        var page = await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(new JObject
        {
            ["Type"] = "ArtBooks", ["PrivacyStatus"] = "Public", ["ParticipantIds"] = new JArray(berta.ProfileId), ["Resources"] = Record(),
        }));
        await using var line = await PresenceLine.Open(Backend, anna, "run");
        // Waits until the line is up before the block is sent, or the news could go out with
        // nobody listening.
        line.Expect("11");

        await anna.Post("profilerelationships", $"/v3/profiles/{anna.ProfileId}/relationships/blocked", new JObject { ["profileId"] = berta.ProfileId });

        var news = line.Expect("100");
        // Other news may arrive under the same number first and is passed over.
        while ((string?)news["eventName"] != "creationsHiddenEvent")
            news = line.Expect("100");
        Assert.Equal(berta.ProfileId, (string?)news["profileId"]);
        var competitions = $"/v1/games/{Backend.Settings.GameId}/culture/en-GB/competitions";
        var open = (await anna.Get("competitions", competitions + "?page=1&pageSize=1&includeFuture=False")).Json[0]!["competitionId"];
        var entry = await anna.Put("competitions", $"{competitions}/{open}/profiles/{anna.ProfileId}/entries", new JObject { ["ugcId"] = Id(page), ["ugcType"] = "artbooks" });
        Assert.Equal("hiddenCreation", (string?)entry.Json["reasonPhrase"]);
    }

    [Fact]
    public async Task A_work_that_shows_a_friend_in_his_own_clothes_can_be_changed_after_his_account_is_gone()
    {
        Control.AllowChat(anna.ProfileId);
        Control.Befriend(anna.ProfileId, berta.ProfileId);
        // Things that a player in the picture wears go to berta and all others to anna, so each
        // has paid for his own part.
        GrantThingsOf(Castle(berta), thing => thing.Player is null ? anna : berta);
        var page = await anna.Upload(
            HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(new JObject { ["Type"] = "ArtBooks", ["PrivacyStatus"] = "Public", ["Resources"] = Page(Castle(berta)) }));

        var clara = await Guest("clara");
        foreach (var player in new[] { berta, clara })
            await player.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {deleteLoginProfile}", new JObject { ["loginId"] = player.LoginId, ["profileId"] = player.ProfileId });
        Control.AdvanceClock(TimeSpan.FromDays(91));
        await anna.LogIn("GB|anna", "secret");

        // After 91 days berta can no longer take the account back, which proves that the checks
        // below really run against a deleted one.
        Assert.Equal(400, (await berta.PasswordGrant("GB|berta", "secret", takesBack: true)).Status);
        // Berta is no longer there to be asked for friendship or clothes, yet even a newly
        // uploaded record that shows her is accepted, because this work has shown her before.
        Assert.Equal((200, 200), ((await Change(page, new { Title = "My friend" })).Status, (await Change(page, new { Resources = Page(Castle(berta)) })).Status));

        // Of somebody whom no work has shown nothing is known any more. Its owner can take him out.
        var another = Records.Bson(new JObject { ["Type"] = "ArtBooks", ["PrivacyStatus"] = "Public", ["Resources"] = Page(Castle(clara)) });
        Assert.Equal("strangerShown", (string?)(await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", another)).Json["reasonPhrase"]);
    }

    [Fact]
    public async Task The_works_of_a_closed_account_are_seen_by_nobody_until_it_is_taken_back()
    {
        Control.AllowChat(anna.ProfileId);
        var page = await Save("Looks", "Public");
        var file = (string?)page.Json["resources"]![0]!["id"];
        await anna.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {deleteLoginProfile}", new JObject { ["loginId"] = anna.LoginId, ["profileId"] = anna.ProfileId });

        // The file is fetched by its own id as well, since hiding the record and the list alone
        // would leave the picture open to anyone who kept that id.
        Assert.Equal((404, 404, 0), ((await berta.Get("profilegeneratedcontent", $"/v2/profiles/content/{Id(page)}")).Status, (await berta.Get("ugccdn", $"/{file}")).Status, (await ListOf("Looks"))!.Count()));

        await anna.PasswordGrant("GB|anna", "secret", takesBack: true);
        Assert.Single((await ListOf("Looks"))!);
    }

    [Fact]
    public async Task The_works_of_a_locked_player_are_seen_by_nobody_until_the_lock_ends()
    {
        Control.AllowChat(anna.ProfileId);
        var page = await Save("Looks", "Public");
        var file = (string?)page.Json["resources"]![0]!["id"];
        Control.Sanction(anna.ProfileId, "lockforminutes", TimeSpan.FromMinutes(30));

        Assert.Equal((404, 404, 0), ((await berta.Get("profilegeneratedcontent", $"/v2/profiles/content/{Id(page)}")).Status, (await berta.Get("ugccdn", $"/{file}")).Status, (await ListOf("Looks"))!.Count()));

        // One minute more than the lock. Nothing else is done, so the works must return by the
        // passing of time alone.
        Control.AdvanceClock(TimeSpan.FromMinutes(31));
        Assert.Single((await ListOf("Looks"))!);
    }

    [Fact]
    public async Task Nobody_shows_a_picture_without_the_work_that_it_belongs_to()
    {
        Control.AllowChat(anna.ProfileId);
        Assert.Equal(400, (await Show("Public")).Status);
        // The private upload is let through to get an id, and the same demand then meets it on the
        // way to the public.
        Assert.Equal(400, (await Change(await Show("Private"), new { PrivacyStatus = "Public" })).Status);

        Task<Answer> Show(string privacy) => anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(new JObject
        {
            ["Type"] = "Photos",
            ["PrivacyStatus"] = privacy,
            ["Resources"] = Records.Resources(),
        }));
    }

    [Fact]
    public async Task A_guest_keeps_hundreds_of_works_and_not_thousands_and_can_always_dress()
    {
        var kept = 0;
        // Each work holds a single byte, so it is the number of works that ends the loop and not
        // their size. The bound of 1,000 keeps the loop finite if no refusal comes.
        while (kept < 1_000 && TryAdd())
            kept++;

        Assert.InRange(kept, 400, 600);
        // Even a private work is refused now, but avatars have to stay outside this count, or a
        // full store would keep the guest from changing clothes.
        Assert.Equal((413, 200), ((await Save("Looks", "Private")).Status, (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Records.Avatar())).Status));

        bool TryAdd()
        {
            try
            {
                Control.AddCreation(anna.ProfileId, "Looks", "", [1]);
                return true;
            }
            catch (Refusal)
            {
                return false;
            }
        }
    }

    [Theory]
    [InlineData(1600, 720, 200)]
    [InlineData(1200, 1200, 200)]
    [InlineData(1600, 1600, 413)]
    [InlineData(4096, 4096, 413)]
    [InlineData(100, 50_000, 413)]
    public async Task A_picture_is_no_larger_than_the_game_makes_them(int width, int height, int status)
    {
        // Both files consist of little more than a header that claims a size. The PNG gives the
        // width first and in four bytes, the JPEG the height first and in two. Both are sent with
        // the extension "png", so the kind has to be found from the bytes.
        byte[] png = [0x89, .. "PNG\r\n\x1A\n\0\0\0\rIHDR"u8, .. Number(width, 4), .. Number(height, 4), 8, 6, 0, 0, 0];
        byte[] jpeg = [0xFF, 0xD8, 0xFF, 0xE0, 0, 4, 0xFF, 0xC0, 0xFF, 0xFF, 0xC2, 0, 17, 8, .. Number(height, 2), .. Number(width, 2), 3];

        foreach (var picture in (byte[][])[png, jpeg])
        {
            var snapshot = new JObject { ["resourceType"] = "snapshot", ["extension"] = "png", ["data"] = picture };
            Assert.Equal(status, (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(new JObject { ["Type"] = "Looks", ["Resources"] = new JArray(snapshot) }))).Status);
        }

        // Turns the lowest bytes round so that the highest comes first, given a little-endian
        // machine: 1600 in two bytes becomes 6, 64. Two bytes are enough for the largest side
        // here, 50,000.
        static byte[] Number(int value, int bytes) => BitConverter.GetBytes(value).Take(bytes).Reverse().ToArray();
    }

    private static string? Id(Answer creation) => (string?)creation.Json["id"];

    /// <summary>The record of a page of the town, on which a player acts instead of its maker.</summary>
    private static byte[] Castle(PlayerClient actor)
    {
        var folder = System.IO.Path.Combine(new LocalBackendOptions().ContentFolder, "seed", "creations", "page_castle");
        var maker = Encoding.ASCII.GetBytes((string)JObject.Parse(File.ReadAllText(System.IO.Path.Combine(folder, "about.json")))["people"]!["SirLasse"]!);
        var record = File.ReadAllBytes(System.IO.Path.Combine(folder, "PgcV1"));
        // The id is written over the old one in place, which keeps the layout of the record only
        // if both ids have the same length. Each round removes one occurrence, and the search ends
        // when none is left.
        for (var at = record.AsSpan().IndexOf(maker); at >= 0; at = record.AsSpan().IndexOf(maker))
            Encoding.ASCII.GetBytes(actor.ProfileId).CopyTo(record, at);
        return record;
    }

    private static JArray Page(byte[] record) => new(new JObject { ["resourceType"] = "PgcV1", ["data"] = record });

    private static JArray Record(params string[] texts) => Record(texts, "");

    /// <summary>
    /// The duration is stored as a text, and the shorter overload leaves it empty.
    /// </summary>
    private static JArray Record(string[] texts, string duration) => new(new JObject
    {
        ["resourceType"] = "PgcV1",
        ["data"] = Records.Bson(new JObject { ["texts"] = new JArray(texts), ["AdditionalData"] = new JObject { ["duration"] = duration } }),
    });

    /// <summary>
    /// A title that is held back and an answer without any title both give null, so a test that
    /// expects null should check the status elsewhere.
    /// </summary>
    private static async Task<string?> TitleSeenBy(PlayerClient player, Answer creation) =>
        (string?)(await player.Get("profilegeneratedcontent", $"/v2/profiles/content/{Id(creation)}")).Json["Title"];

    /// <summary>
    /// Items are granted once for each time they are shown, not once for each kind. Things that the
    /// catalogue does not know are left out. The record must be readable, or this throws.
    /// </summary>
    private void GrantThingsOf(byte[] record, Func<ShownItem, PlayerClient> ownerOf)
    {
        var catalogue = new Catalogue(new ContentFiles(new LocalBackendOptions().ContentFolder), Backend.Settings.GameId);
        foreach (var thing in CreationRecord.Read(record)!.Things!.Where(thing => catalogue.Item(thing.Asset) is not null))
            Control.GrantItem(ownerOf(thing).ProfileId, thing.Asset);
    }

    /// <summary>
    /// Because of this name the other methods have to write System.IO.Path in full.
    /// </summary>
    private string Path(Answer creation) => $"/v2{anna.Game}/content/{Id(creation)}";

    private Task<Answer> Save(string type, string privacy, string title = "", params string[] texts) => Save(type, privacy, title, texts, "");

    private Task<Answer> Save(string type, string privacy, string title, string[] texts, string duration) => anna.Upload(
        HttpMethod.Post, $"/v2{anna.Game}/content",
        Records.Bson(new JObject { ["Type"] = type, ["PrivacyStatus"] = privacy, ["Title"] = title, ["Resources"] = Record(texts, duration) }));

    /// <summary>
    /// Only the members of the given object are sent. Those left out keep their stored value, which
    /// is how a test can change the privacy alone and have the old words checked.
    /// </summary>
    private Task<Answer> Change(Answer creation, object members) =>
        anna.Upload(HttpMethod.Put, Path(creation), Records.Bson(JObject.FromObject(members)));

    /// <summary>
    /// Asked as berta, so it shows what others see and not the maker's own view. It holds ten
    /// entries at most.
    /// </summary>
    private async Task<JToken?> ListOf(string type) => (await berta.Query(
        "edgeugc", "query GetRecentUGCs($gameId: String!) {}", new JObject { ["contentType"] = type, ["pageSize"] = 10 }))["recentUgcs"]!["entries"];
}
