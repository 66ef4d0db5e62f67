using System.Text;
using LocalBackend.Tests.Rooms;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Creations;

public sealed class CreationTests
{
    [Fact]
    public async Task A_saved_avatar_is_found_by_its_owner_and_by_others()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");

        var avatar = (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Records.Avatar())).Json;
        var attributes = new JObject { ["avatarId"] = avatar["id"], ["additionalData"] = new JObject { ["Gender"] = "Girl", ["ProfilePopupCustomization"] = "2026-01-02T03:04:05Z" } };
        await anna.Post("profileattributes", $"/v1{anna.Game}/attributes", attributes);

        var stored = (await berta.Get("profileattributes", $"/v1{anna.Game}/attributes")).Json;
        Assert.Equal((string?)avatar["id"], (string?)stored["avatarId"]);
        Assert.Contains("2026-01-02T03:04:05Z", stored.ToString());
        var record = (await berta.Get("profilegeneratedcontent", $"/v2/profiles/content/{avatar["id"]}")).Json;
        Assert.Equal(anna.ProfileId, (string?)record["Owner"]);
        var face = record["ResourceUris"]!.Single(resource => (string?)resource["Type"] == "face")["Id"];
        Assert.Equal(Records.Face, (await berta.Get("ugccdn", $"/{face}")).Bytes);

        var profiles = await berta.Query("edgerelationships", "query GetProfiles($profileIds: [String!]!){ profiles {} }",
            new JObject { ["profileIds"] = new JArray(anna.ProfileId, "nobody") });
        Assert.Equal((string?)face, (string?)Assert.Single(profiles["profiles"]!)["avatar"]!["face"]);

        var changed = (await anna.Upload(HttpMethod.Put, $"/v2{anna.Game}/avatars/{avatar["id"]}", Records.Avatar())).Json;
        Assert.Equal(avatar["id"], changed["id"]);
        Assert.Equal(404, (await berta.Get("ugccdn", $"/{face}")).Status);
    }

    [Fact]
    public async Task Of_attributes_only_what_a_machine_has_changed_is_replaced_where_it_says_so()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        var avatar = (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Records.Avatar())).Json;
        await anna.Post("profileattributes", $"/v1{anna.Game}/attributes", JObject.Parse($$"""{ avatarId: "{{avatar["id"]}}", additionalData: { Mood: "happy", WAYD: "new", Pet: "cat" } }"""));

        Assert.Equal(["Mood=sad", "WAYD=new"], await Save("""{ additionalData: { Mood: "sad", WAYD: "old" }, changed: ["Mood", "Pet"] }"""));
        Assert.Equal(["Mood=sad", "WAYD=new"], await Save("""{ additionalData: { WAYD: "old" }, changed: [] }"""));
        Assert.Equal(["WAYD=old"], await Save("""{ additionalData: { WAYD: "old" } }"""));

        async Task<IEnumerable<string>> Save(string body) =>
            ((JObject)(await anna.Put("profileattributes", $"/v1{anna.Game}/attributes", JObject.Parse(body))).Json["additionalData"]!).Properties()
            .Select(value => $"{value.Name}={value.Value}").Order();
    }

    [Fact]
    public async Task An_upload_that_is_unsigned_foreign_broken_or_too_large_is_refused()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        var avatars = $"/v2{anna.Game}/avatars";
        var avatar = (await anna.Upload(HttpMethod.Post, avatars, Records.Avatar())).Json;

        Assert.Equal(403, (await anna.Upload(HttpMethod.Post, avatars, Records.Avatar(), signature: "3abc")).Status);
        Assert.Equal(403, (await berta.Upload(HttpMethod.Post, avatars, Records.Avatar())).Status);
        Assert.Equal(404, (await berta.Upload(HttpMethod.Put, $"/v2{berta.Game}/avatars/{avatar["id"]}", Records.Avatar())).Status);
        Assert.Equal(400, (await anna.Upload(HttpMethod.Post, avatars, Records.Avatar()[..20])).Status);
        Assert.Equal(400, (await anna.Upload(HttpMethod.Post, avatars, [])).Status);
        Assert.Equal(400, (await anna.Upload(HttpMethod.Post, avatars, Records.Bson(new JObject { ["Resources"] = new JArray("face") }))).Status);
        Assert.Equal(400, (await anna.Upload(HttpMethod.Post, avatars, WithLongestText())).Status);

        // Read once more on this thread, since tests beside this one take memory too.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Null(LocalBackend.Creations.Bson.Read(WithLongestText()));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000_000);
        var nothing = Records.Bson(new JObject { ["Resources"] = new JArray(Enumerable.Repeat(JValue.CreateNull(), 100_000)) });
        before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Null(LocalBackend.Creations.Bson.Read(nothing));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 3_000_000);
        Assert.Equal(422, (await anna.Upload(HttpMethod.Post, avatars, Records.Bson(new JObject { ["Type"] = "avatar", ["Resources"] = null }))).Status);
        Assert.Equal(413, (await anna.Upload(HttpMethod.Post, avatars, new byte[9 * 1024 * 1024])).Status);

        // Avatars count for no other limit, so four of these for each of many guests would fill the disk.
        var rubbish = new JObject { ["data"] = new byte[2_000_000], ["extension"] = "", ["resourceType"] = "rubbish" };
        Assert.Equal(413, (await anna.Upload(HttpMethod.Post, avatars, Records.Bson(new JObject { ["Type"] = "avatar", ["Resources"] = new JArray(rubbish) }))).Status);

        var foreign = new JObject { ["avatarId"] = avatar["id"] };
        Assert.Equal(422, (await berta.Post("profileattributes", $"/v1{berta.Game}/attributes", foreign)).Status);

        var own = new JObject { ["avatarId"] = avatar["id"], ["additionalData"] = new JArray(1) };
        Assert.Equal(400, (await anna.Post("profileattributes", $"/v1{anna.Game}/attributes", own)).Status);
        own.Remove("additionalData");
        await anna.Post("profileattributes", $"/v1{anna.Game}/attributes", own);
        Assert.Equal(409, (await anna.Send(HttpMethod.Delete, "profilegeneratedcontent", $"/v2{anna.Game}/content/{avatar["id"]}")).Status);
        Assert.Empty(server.Control.UnexpectedFailures);
    }

    [Theory]
    [InlineData(60, 200, 200)]
    [InlineData(61, 1, 400)]
    [InlineData(1, 201, 400)]
    public async Task An_avatar_wears_no_more_than_anyone_can(int things, int types, int status)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        Assert.Equal(status, (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Dressed("hat", things, types))).Status);
    }

    [Theory]
    [InlineData("Public")]
    [InlineData("Private")]
    public async Task An_avatar_wears_only_what_was_paid_for_whoever_may_see_it(string privacy)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");

        Assert.Equal(403, await Dress());
        server.Control.GrantItem(anna.ProfileId, "glasses_heart");
        Assert.Equal(200, await Dress());

        async Task<int> Dress() => (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Dressed("glasses_heart", privacy: privacy))).Status;
    }

    [Fact]
    public async Task A_creation_is_seen_by_its_owner_then_by_friends_then_by_everyone()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        using var clara = await PlayerClient.Guest(server, "clara");
        server.Control.AllowChat(anna.ProfileId);
        var creation = new JObject { ["Resources"] = Records.Work(), ["PrivacyStatus"] = "Private", ["Title"] = "My room", ["Type"] = "MyHome" };
        var id = (string)(await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(creation))).Json["id"]!;

        Assert.Equal(404, (await berta.Get("profilegeneratedcontent", $"/v2/profiles/content/{id}")).Status);

        await FriendRequests.Ask(anna, berta);
        await FriendRequests.Ask(berta, anna);
        await anna.Upload(HttpMethod.Put, $"/v2{anna.Game}/content/{id}", Records.Bson(new JObject { ["PrivacyStatus"] = "Friends" }));
        Assert.Equal(200, (await berta.Get("profilegeneratedcontent", $"/v2/profiles/content/{id}")).Status);
        Assert.Equal(404, (await clara.Get("profilegeneratedcontent", $"/v2/profiles/content/{id}")).Status);

        var publish = new JObject { ["Resources"] = null, ["DefaultSnapshotType"] = null, ["ParticipantIds"] = null, ["PrivacyStatus"] = "Public", ["Title"] = "Our room", ["Type"] = null };
        await anna.Upload(HttpMethod.Put, $"/v2{anna.Game}/content/{id}", Records.Bson(publish));
        var record = (await clara.Get("profilegeneratedcontent", $"/v2/profiles/content/{id}")).Json;
        Assert.Equal(("Our room", "MyHome", 2), ((string?)record["Title"], (string?)record["Type"], record["ResourceUris"]!.Count()));

        var limits = (await anna.Get("profilegeneratedcontent", $"/v2{anna.Game}/dailylimits/MyHome,Looks")).Json;
        Assert.Equal([1, 0], limits.Select(limit => (int)limit["used"]!));
        Assert.Equal(204, (await anna.Send(HttpMethod.Delete, "profilegeneratedcontent", $"/v2{anna.Game}/content/{id}")).Status);
        Assert.Equal(404, (await anna.Get("profilegeneratedcontent", $"/v2/profiles/content/{id}")).Status);
    }

    [Fact]
    public async Task A_status_is_stored_only_with_one_clean_text_from_a_player_who_may_chat()
    {
        await using var server = await LocalBackendServer.StartAsync();
        await using var anna = await Visitor.Enter(server, "anna");
        using var guest = await PlayerClient.Guest(server, "guest");

        Assert.Equal(403, (await Post(guest, "{ Texts: ['Hello'] }")).Status);
        Assert.Equal(422, (await Post(anna.Client, "{ Texts: ['You are stupid'] }")).Status);
        foreach (var malformed in (string[])["{}", "{ Texts: [] }", "{ Texts: ['Hello', 'stupid'] }", "{ Texts: ['Hello'], texts: ['stupid'] }"])
            Assert.Equal(400, (await Post(anna.Client, malformed)).Status);

        var id = (string)(await Post(anna.Client, "{ Texts: ['Hello'] }")).Json["id"]!;
        Assert.Equal("Hello", (string?)(await guest.Get("profilegeneratedcontent", $"/v2/profiles/content/{id}")).Json["Title"]);
        Assert.Equal(409, (await anna.Client.Upload(HttpMethod.Put, $"/v2{anna.Client.Game}/content/{id}", Status("{ Texts: ['stupid'] }"))).Status);

        server.Control.Sanction(anna.Client.ProfileId, "muteforminutes", TimeSpan.FromMinutes(5));
        Assert.Equal(403, (await Post(anna.Client, "{ Texts: ['Hello'] }")).Status);

        static Task<Answer> Post(PlayerClient author, string record) => author.Upload(HttpMethod.Post, $"/v2{author.Game}/content", Status(record));

        static byte[] Status(string record) => Records.Bson(new JObject
        {
            ["Type"] = "WAYD",
            ["Title"] = "stupid",
            ["PrivacyStatus"] = "Public",
            ["Resources"] = new JArray(new JObject { ["data"] = Records.Bson(JObject.Parse(record)), ["resourceType"] = "PgcV1" }),
        });
    }

    [Fact]
    public async Task A_player_has_one_opinion_of_a_creation_that_he_may_see()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        var look = new JObject { ["Resources"] = Records.Work(), ["PrivacyStatus"] = "Public", ["Type"] = "Looks" };
        var id = (string)(await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(look))).Json["id"]!;
        var entity = $"/reactions/sources/profilegeneratedcontent/entities/{id}";

        await React(anna, anna, "loveit");
        await React(berta, berta, "loveit");
        Assert.Equal((400, 403), (await React(berta, berta, "Call me"), await React(berta, anna, "loveit")));
        Assert.Equal(["loveit 2 True"], await Seen(berta));

        await berta.Send(HttpMethod.Delete, "profilereactions", $"/v1/profiles/{berta.ProfileId}{entity}");
        Assert.Equal(["loveit 1 False"], await Seen(berta));

        using var clara = await PlayerClient.Guest(server, "clara");
        server.Control.Block(anna.ProfileId, clara.ProfileId);
        Assert.Equal(404, await React(clara, clara, "loveit"));

        await anna.Upload(HttpMethod.Put, $"/v2{anna.Game}/content/{id}", Records.Bson(new JObject { ["PrivacyStatus"] = "Private" }));
        Assert.Equal(404, await React(berta, berta, "loveit"));
        Assert.Empty(server.Control.UnexpectedFailures);

        async Task<int> React(PlayerClient sender, PlayerClient player, string type) =>
            (await sender.Post("profilereactions", $"/v1/profiles/{player.ProfileId}{entity}", new JObject { ["reactionTypeId"] = type })).Status;

        async Task<IEnumerable<string>> Seen(PlayerClient player) =>
            (await player.Get("profilereactions", $"/v1{entity}?reactorProfileId={player.ProfileId}")).Json
                .Select(reaction => $"{reaction["reactionTypeId"]} {reaction["count"]} {reaction["reacted"]}");
    }

    /// <summary>An avatar that wears the same thing a number of times.</summary>
    private static byte[] Dressed(string thing, int things = 1, int types = 1, string? privacy = null)
    {
        using var bytes = new MemoryStream();
        var writer = new BinaryWriter(bytes);
        writer.Write(1);
        writer.Write(true);
        writer.Write(things);
        for (var i = 0; i < things; i++)
        {
            foreach (var number in (int[])[0, 1])
                writer.Write(number);
            foreach (var text in (string[])["", "", thing])
                writer.Write(text);
            writer.Write(0);
            writer.Write(types);
            for (var type = 0; type < types; type++)
                writer.Write($"headwear {i} {type}");
            writer.Write(0);
        }

        writer.Write((short)0);
        return Records.Bson(new JObject
        {
            ["Type"] = "avatar",
            ["PrivacyStatus"] = privacy,
            ["Resources"] = new JArray(new JObject { ["data"] = bytes.ToArray(), ["resourceType"] = "rawData" }),
        });
    }

    /// <summary>A text of three letters that claims to have as many as memory could just hold.</summary>
    private static byte[] WithLongestText()
    {
        var body = Records.Bson(new JObject { ["Type"] = "abc" });
        BitConverter.TryWriteBytes(body.AsSpan(body.Length - 9), 1_000_000_000);
        return body;
    }
}
