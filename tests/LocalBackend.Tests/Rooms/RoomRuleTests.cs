using LocalBackend.Tests.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rooms;

public sealed class RoomRuleTests() : BackendFixture(new() { IsForGroup = true })
{
    private const string Place = "position: { x: 1, y: 0, z: 2 }";

    private Visitor anna = null!;
    private Visitor bert = null!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        (anna, bert) = (await Visitor.Enter(Backend, "anna"), await Visitor.Enter(Backend, "bert"));
        await anna.Heard();
    }

    public override async Task DisposeAsync()
    {
        await anna.DisposeAsync();
        await bert.DisposeAsync();
        await base.DisposeAsync();
    }

    [Fact]
    public async Task A_message_reaches_those_it_is_for_under_the_name_of_its_true_sender()
    {
        var (rose, cat) = (await anna.Gets(Backend, "rose"), await anna.Gets(Backend, "pet_cat"));
        var forged = $"sessionId: {bert.SessionId}, senderSessionId: {bert.SessionId}, profileId: '{bert.Client.ProfileId}'";
        (string Code, string Fields, string Own, string Others)[] table =
        [
            ("chatv2:send", "message: 'Hi'", "chatv2:response", "2001"),
            ("7001", Place, "", ""),
            ("7003", Place, "", "7103"),
            ("7004", Place, "", ""),
            ("7005", "mood: 'happy'", "", "7105"),
            ("7006", "emote: 'wave'", "", "7106"),
            ("5001", "itemId: 4, interactionOptionId: 0", "", "6001"),
            ("5002", "itemId: 4", "6002", ""),
            ("avt:lvlup", "newLevel: 99", "", "avt:lvlup"),
            ("avt:vip", "", "", ""),
            ("avt:ugcsnap", "ugcId: 'not hers'", "", ""),
            ("avt:auto", $"receiverSessionId: {bert.SessionId}", "avt:auto", "avt:auto"),
            ("ca:equip", $"itemId: '{rose}'", "ca:equip", "ca:equip"),
            ("ca:interact", "", "ca:interact", "ca:interact"),
            ("ca:unequip", "", "ca:unequip", "ca:unequip"),
            ("pet:spawn", $"itemId: '{cat}', {Place}", "pet:spawn", "pet:spawn"),
            ("pet:dest", Place, "pet:dest", "pet:dest"),
            ("pet:remove", "", "pet:remove", "pet:remove"),
            ("prc:generic", "type: '2009', data: '{}'", "", ""),
            ("2001", "message: 'Hi'", "", ""),
        ];

        foreach (var (code, fields, toHer, toOthers) in table)
        {
            await anna.Send(code, $"{{ {forged}, {fields} }}");
            var (own, others) = (await anna.Heard(), await bert.Heard());

            Assert.Equal((code, toHer, toOthers), (code, Codes(own), Codes(others)));
            Assert.All(own.Concat(others).Select(message => message.Content), content =>
            {
                Assert.Equal(anna.SessionId, (int?)(content["sessionId"] ?? content["senderSessionId"]));
                Assert.DoesNotContain(bert.Client.ProfileId, content.ToString());
                Assert.NotEqual(99, (int?)content["newLevel"]);
            });
        }
    }

    [Fact]
    public async Task Only_what_a_player_owns_is_shown_and_as_what_it_is()
    {
        var (icecream, cat) = (await anna.Gets(Backend, "icecream"), await anna.Gets(Backend, "pet_cat"));
        var (bertsRose, bertsDog) = (await bert.Gets(Backend, "rose"), await bert.Gets(Backend, "pet_dog"));
        foreach (var (code, item) in new[] { ("ca:equip", bertsRose), ("ca:equip", cat), ("ca:interact", icecream), ("pet:spawn", bertsDog), ("pet:spawn", icecream) })
            Assert.False((bool)(await anna.Ask(code, $"{{ itemId: '{item}', {Place} }}"))["success"]!, $"{code} took {item}");
        Assert.Empty(await bert.Heard());

        var pet = await anna.Ask("pet:spawn", $"{{ itemId: '{cat}', prefabPath: 'pet_dragon', {Place} }}");
        Assert.Equal("pet_cat", (string?)pet["prefabPath"]);

        await anna.Ask("ca:equip", $"{{ itemId: '{icecream}' }}");
        await anna.Ask("ca:interact");
        Control.AdvanceClock(TimeSpan.FromSeconds(10));
        Assert.True((bool)(await bert.HeardUntil("ca:expired"))[^1].Content["isParentCarriableConsumed"]!);
        Assert.False((bool)(await anna.Ask("ca:equip", $"{{ itemId: '{icecream}' }}"))["success"]!);
    }

    [Fact]
    public async Task Lines_are_filtered_cut_and_rationed()
    {
        (string Written, string Read)[] table =
        [
            ("You are stupid", "You are ######"),
            ("one\ntwo\u2028three", "one two three"),
            (new string('a', 500), new string('a', 160)),
            (new string('a', 159) + "🙂", new string('a', 159)),
        ];
        foreach (var (written, read) in table)
        {
            await Say(anna, written);
            var line = Assert.Single(await bert.Heard()).Content;
            Assert.Equal(read, (string?)line["message"]);
            Assert.DoesNotContain("stupid", line.ToString());
        }

        Control.AdvanceClock(TimeSpan.FromMinutes(1));
        for (var line = 0; line < 40; line++)
            await anna.Send("chatv2:send", $"{{ message: '{line}' }}");
        await anna.Heard();
        var flood = await bert.Heard();
        Assert.InRange(flood.Count, 8, 16);
        Assert.Equal(Enumerable.Range(0, 8), flood.Take(8).Select(line => (int)line.Content["message"]!));

        // Coming in anew brings no new ration.
        await using var again = await Visitor.Enter(Backend, anna.Client, "basic_plaza");
        await bert.Heard();
        for (var line = 0; line < 8; line++)
            await Say(again, "Me again");
        Assert.InRange((await bert.Heard()).Count, 0, 4);
    }

    [Fact]
    public async Task Who_can_be_read_can_be_looked_at_and_blocked()
    {
        var carl = await Registered("carl");
        await using var unseen = await Visitor.Enter(Backend, carl, "basic_plaza");
        await bert.Heard();
        await Say(unseen, "You cannot block me");
        Assert.Empty(await bert.Heard());

        await Visitor.Dress(carl);
        await Say(unseen, "Hello");
        Assert.Equal("2001", Codes(await bert.Heard()));

        // His profile is looked up in the games that he is said to have played.
        var logins = (await bert.Client.Get("profileidentity", $"/v1/profiles/{carl.ProfileId}?includes=latestLogins")).Json;
        Assert.Contains(Backend.Settings.GameId, logins.ToString());
    }

    [Fact]
    public async Task Nobody_plays_the_gong_without_end()
    {
        for (var use = 0; use < 40; use++)
            await anna.Send("5001", "{ itemId: 4, interactionOptionId: 0 }");
        await anna.Heard();
        Assert.InRange((await bert.Heard()).Count, 8, 16);
    }

    [Fact]
    public async Task Who_enters_a_room_of_the_town_leaves_the_one_in_which_he_was()
    {
        await using var elsewhere = await Visitor.Enter(Backend, anna.Client, "basic_beach");
        Assert.Equal("20090", Codes(await bert.HeardUntil("20090")));
    }

    [Fact]
    public async Task Who_has_blocked_a_player_gets_none_of_his_words_news_and_gestures()
    {
        await using var clara = await Visitor.Enter(Backend, "clara");
        var pet = (int)(await anna.Ask("pet:spawn", $"{{ itemId: '{await anna.Gets(Backend, "pet_cat")}', {Place} }}"))["propId"]!;
        Control.Block(anna.Client.ProfileId, bert.Client.ProfileId);
        await anna.Heard();
        await clara.Heard();

        await bert.Send("avt:lvlup");
        await Say(bert, "Boo");
        await bert.Send("7005", "{ mood: 'angry' }");
        await bert.Send("7006", "{ emote: 'wave' }");
        await bert.Send("5001", $"{{ itemId: {pet}, interactionOptionId: 0 }}");
        await bert.Heard();

        Assert.Empty(await anna.Heard());
        Assert.Equal("avt:lvlup 2001 7105 7106 6001", Codes(await clara.Heard()));

        // Where he is she must know, or he would stand in two places at once.
        await bert.Send("5001", "{ itemId: 4, interactionOptionId: 0 }");
        await bert.Heard();
        Assert.Equal("6001", Codes(await anna.Heard()));
    }

    [Fact]
    public async Task Moods_and_emotes_are_seen_once_they_are_the_players()
    {
        await Move();
        Assert.Empty(await bert.Heard());

        Control.GrantItem(anna.Client.ProfileId, "backflip");
        Control.GrantItem(anna.Client.ProfileId, "mood_sleepy");
        await Move();
        Assert.Equal("7105 7106", Codes(await bert.Heard()));

        async Task Move()
        {
            await anna.Send("7005", "{ mood: 'mood_sleepy' }");
            await anna.Send("7006", "{ emote: 'backflip' }");
            await anna.Heard();
        }
    }

    [Fact]
    public async Task Guests_and_muted_players_are_not_heard()
    {
        await using var guest = await Visitor.Enter(Backend, "gina", asGuest: true);
        Control.Sanction(anna.Client.ProfileId, "muteforminutes", TimeSpan.FromMinutes(5));
        await bert.Heard();

        await Say(guest, "Hello");
        await Say(anna, "Hello");
        Assert.Empty(await bert.Heard());

        Control.AdvanceClock(TimeSpan.FromMinutes(6));
        await Say(anna, "Hello");
        Assert.Equal("2001", Codes(await bert.Heard()));
    }

    [Fact]
    public async Task A_newcomer_is_told_how_things_are_now_and_that_a_pet_leaves_with_its_owner()
    {
        await anna.Ask("ca:equip", $"{{ itemId: '{await anna.Gets(Backend, "rose")}' }}");
        await anna.Ask("pet:spawn", $"{{ itemId: '{await anna.Gets(Backend, "pet_cat")}', {Place} }}");
        await anna.Send("pet:pos", "{ position: { x: 7, y: 0, z: 0 } }");
        await anna.Send("7005", "{ mood: 'happy' }");
        await anna.Send("5001", "{ itemId: 4, interactionOptionId: 0 }");
        await anna.Send("7003", "{ position: { x: 9, y: 0, z: 0 } }");
        await anna.Send("7004", "{ position: { x: 5, y: 0, z: 0 } }");
        await bert.Send("5001", "{ itemId: 6, interactionOptionId: 0 }");
        await Task.WhenAll(anna.Heard(), bert.Heard());

        await using var carl = await Visitor.Enter(Backend, "carl", asGuest: true);

        var walker = (await carl.Ask("avt:getall"))["avatars"]![0]!;
        Assert.Equal((1, 5, 9, "happy"), ((int)walker["state"]!, (int)walker["position"]!["x"]!, (int)walker["destination"]!["x"]!, (string?)walker["mood"]));
        var seat = Assert.Single((await carl.Ask("rit:getall"))["itemsInUse"]!);
        Assert.Equal((6, bert.SessionId), ((int)seat["itemId"]!, (int)seat["sessionIds"]![0]!));
        await bert.Send("avt:lvlup");
        await bert.Heard();
        Assert.Empty((await carl.Ask("rit:getall"))["itemsInUse"]!);
        Assert.Equal("rose", (string?)Assert.Single((await carl.Ask("ca:info"))["carriables"]!)["equippedCarriable"]!["graphicsResourceId"]);
        Assert.Equal(7, (int)Assert.Single((await carl.Ask("pet:pets"))["pets"]!)["position"]!["x"]!);

        await anna.Send("1009");
        Assert.Equal("pet:remove 20090", Codes(await carl.HeardUntil("20090")));
    }

    [Fact]
    public async Task What_a_client_sends_by_itself_does_not_keep_an_idle_player_in_the_room()
    {
        Control.AdvanceClock(TimeSpan.FromMinutes(10));
        await Task.WhenAll(anna.HeardUntil("server:inactivewarn"), bert.HeardUntil("server:inactivewarn"));

        await anna.Send("7004", $"{{ {Place} }}");
        await bert.Send("client:active");
        await Task.WhenAll(anna.Heard(), bert.Heard());
        Control.AdvanceClock(TimeSpan.FromMinutes(1));

        await anna.HeardUntil("2009");
        Assert.Equal("20090", Codes(await bert.Heard()));
    }

    [Fact]
    public async Task The_club_is_for_members_while_they_are_members()
    {
        Control.GrantVip(anna.Client.ProfileId, TimeSpan.FromMinutes(2));
        var club = await Visitor.Reserve(Backend, anna.Client, "basic_vip_club");
        Assert.Equal(200, club.Status);

        var byName = await Visitor.Reserve(Backend, bert.Client, "basic_vip_club");
        var byId = await bert.Client.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/reservations/",
            new JObject { ["joinType"] = "JoinInstance", ["roomType"] = "chatroom", ["roomInstanceId"] = club.Json["roomId"] });
        Control.AdvanceClock(TimeSpan.FromMinutes(3));
        var lapsed = await Visitor.Reserve(Backend, anna.Client, "basic_vip_club");

        Assert.All([byName, byId, lapsed], answer => Assert.Equal((400, "profileNotAllowed"), (answer.Status, (string?)answer.Json["reasonPhrase"])));
    }

    [Fact]
    public async Task No_field_of_any_message_harms_the_room_or_reaches_others_as_it_came()
    {
        var (rose, cat) = (await anna.Gets(Backend, "rose"), await anna.Gets(Backend, "pet_cat"));
        var sound = JObject.Parse($$"""
            { {{Place}}, itemId: 4, interactionOptionId: 0, direction: 1, mood: 'happy', emote: 'wave', looping: true, animation: 'sit', prefabPath: 'a',
              modifiers: [], message: 'Hi', ugcId: '1', action: 'surprise', receiverSessionId: {{bert.SessionId}}, accessToken: 'a', profileId: 'a' }
            """);
        var hostile = JArray.Parse("""
            [null, "", "../<evil>' or 1=1 --\u0000", "2030-05-01T10:00:00", -1, 123456789012345678901234567890, 1e300, true, [["<evil>"]], { "x": "<evil>" },
             { "x": 1e300, "y": 0, "z": 0 }, { "x": 1, "y": 0, "z": 0, "w": "<evil>" }]
            """);
        string[] codes =
        [
            "1000", "1007", "1017", "chatv2:send", "5001", "5002", "7001", "7003", "7004", "7005", "7006", "7007", "avt:getall", "avt:ugcsnap", "avt:wayd", "avt:lvlup",
            "avt:vip", "avt:auto", "rit:finish", "rit:getall", "rit:trig", "ca:info", "ca:equip", "ca:interact", "ca:cancel", "ca:unequip",
            "pet:spawn", "pet:dest", "pet:pos", "pet:dir", "pet:anim", "pet:pets", "pet:remove",
        ];

        foreach (var code in codes)
        {
            sound["itemId"] = code switch { "pet:spawn" => cat, "ca:equip" => rose, _ => 4 };
            foreach (var value in hostile)
            {
                // The ration would drop most of them unread.
                Control.AdvanceClock(TimeSpan.FromSeconds(2));
                await anna.Send(code, value.ToString(Newtonsoft.Json.Formatting.None));
                foreach (var field in sound.Properties())
                    await anna.Send(code, new JObject(sound) { [field.Name] = value }.ToString());
                await anna.Heard();
            }

            await bert.Send("client:active");
            await bert.Send("avt:getall");
            await bert.Send("pet:pets");
            Assert.All((await bert.Heard()).Where(message => message.Code != "2001"), message => Assert.DoesNotMatch(@"evil|E\+300", message.Content.ToString()));
        }

        await Say(anna, "Sorry");
        Assert.Equal("2001", Codes(await bert.Heard()));
    }

    private static string Codes(List<(string Code, JToken Content)> heard) => string.Join(' ', heard.Select(message => message.Code));

    private static async Task Say(Visitor speaker, string line)
    {
        await speaker.Send("chatv2:send", new JObject { ["message"] = line }.ToString());
        await speaker.Heard();
    }
}
