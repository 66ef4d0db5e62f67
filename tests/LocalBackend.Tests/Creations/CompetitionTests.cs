/*
 * Tests competitions from entering a work, through the vote, to placements and prizes, mostly over
 * HTTP against a server that each test starts for itself. The usual path is to move the clock to a
 * competition of the wanted type, log in, read its id from the list, enter works, let days pass
 * and read the placements. Players log in again after a jump of the clock and before their next
 * requests. Two tests start no server and check the calendar and the seed data directly.
 */
using LocalBackend.Creations;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Creations;

public sealed class CompetitionTests
{
    /// <summary>
    /// The tests never look at the picture, so a single byte will do.
    /// </summary>
    private static readonly byte[] Picture = [1];

    [Fact]
    public async Task An_entry_is_locked_counts_once_and_wins_once_even_when_nobody_was_there_on_the_day()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        using var clara = await PlayerClient.Registered(server, "clara");
        // The three players are present on separate days before the vote begins, unlike the guests
        // who come later just to give a heart.
        await DaysPass(1);
        server.Control.AdvanceClock(TimeSpan.FromDays(1));
        server.Control.AdvanceToCompetitionOf("Looks");
        // Zero days leaves the clock alone and only logs everybody in after the two jumps above.
        await DaysPass(0);
        // All four works are made while the competition is open, so the later refusal of clara's
        // can only come from the time at which she enters it.
        var (coat, hat, page, late) = (Make(anna, "Looks"), Make(berta, "Looks"), Make(anna, "ArtBooks"), Make(clara, "Looks"));
        server.Control.Love(anna.ProfileId, hat);
        server.Control.Love(clara.ProfileId, coat);
        // Anna loves her own coat, and two new guests follow. The coat ends with four hearts and
        // the hat with one, which matters for the placements below.
        server.Control.Love(anna.ProfileId, coat);
        foreach (var guest in (string[])["dora", "emma"])
        {
            using var second = await PlayerClient.Guest(server, guest);
            server.Control.Love(second.ProfileId, coat);
        }

        var open = (string)(await anna.Get("competitions", Prefix(server) + "/competitions?page=1&pageSize=1&includeFuture=False")).Json[0]!["competitionId"]!;
        // A page does not fit a competition for looks (422), and a work of another player is
        // treated as not found (404).
        Assert.Equal(422, await Enter(anna, page));
        Assert.Equal(404, await Enter(anna, hat));
        // Entering again is answered like the first time, so a client may repeat a request whose
        // answer it has lost.
        Assert.Equal((200, 200), (await Enter(anna, coat), await Enter(anna, coat)));
        Assert.Equal(200, await Enter(berta, hat));
        // An entered work cannot be deleted. It must be withdrawn first, and withdrawing twice is
        // no error either.
        Assert.Equal(409, (await anna.Send(HttpMethod.Delete, "profilegeneratedcontent", $"/v2{anna.Game}/content/{coat}")).Status);
        Assert.Equal((204, 204), (await Withdraw(anna, coat), await Withdraw(anna, coat)));
        Assert.Equal(200, await Enter(anna, coat));
        // The coat was entered three times and withdrawn in between, but it is listed once, next
        // to the hat.
        Assert.Equal(2, ((JArray)(await anna.Get("competitions", $"{Prefix(server)}/competitions/{open}/entries/type/looks")).Json).Count);

        // After 7.2 days entries are closed but nothing is decided yet. In this state works can
        // neither be withdrawn nor entered.
        await DaysPass(7.2);
        Assert.Equal("Undecided", await Status());
        Assert.Equal(409, await Withdraw(anna, coat));
        Assert.Equal("competitionOver", (string?)(await Send(clara, late)).Json["reasonPhrase"]);
        // One leap of 60 days with no login in between: the decision has to be there when the
        // players return, though none of them was present when it fell due.
        await DaysPass(60);

        Assert.Equal("Decided", await Status());
        var places = (await anna.Get("competitions", $"{Prefix(server)}/competitions/{open}/placements/type/Looks")).Json;
        // The hat wins with its one heart against the coat's four, so hearts from the owner and
        // from fresh guests do not carry the coat to the top.
        Assert.Equal([hat, coat], places.Select(place => (string)place["ugcId"]!));
        // Single fails on a second prize as well as on none.
        Assert.Single((await berta.Get("profilecollects", $"/v3{berta.Game}/collects/Competition/children")).Json["childCollects"]!);
        // Once the competition is decided the work is free again, whereas the same call gave 409
        // while the result was open.
        Assert.Equal(204, await Withdraw(anna, coat));

        // Moves the clock first and logs in afterwards, so that the requests that follow come from
        // players who were there at the new time.
        async Task DaysPass(double days)
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(days));
            foreach (var (player, name) in new[] { (anna, "anna"), (berta, "berta"), (clara, "clara") })
                await player.LogIn("GB|" + name, "secret");
        }

        string Make(PlayerClient player, string type) => server.Control.AddCreation(player.ProfileId, type, "Mine", Picture);

        async Task<int> Enter(PlayerClient player, string creation) => (await Send(player, creation)).Status;

        Task<Answer> Send(PlayerClient player, string creation) => player.Put(
            "competitions", $"{Prefix(server)}/competitions/{open}/profiles/{player.ProfileId}/entries", new JObject { ["ugcId"] = creation, ["ugcType"] = "looks" });

        async Task<int> Withdraw(PlayerClient player, string creation) =>
            (await player.Send(HttpMethod.Delete, "competitions", $"{Prefix(server)}/profiles/{player.ProfileId}/entries/{creation}")).Status;

        // The batch request takes a list of competitions; with one asked for, the answer is at
        // index 0.
        async Task<string> Status() => (string)(await anna.Post("competitions", Prefix(server) + "/competitions/batch", new JArray(
            new JObject { ["competitionId"] = open, ["type"] = "Looks" }))).Json[0]!["competitionStatus"]!;
    }

    [Fact]
    public async Task Who_enters_after_a_clock_that_ran_ahead_has_decided_the_competition_wins_it_once()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Registered(server, "anna");
        server.Control.AdvanceToCompetitionOf("Looks");
        var open = (string)(await Look("competitions?page=1&pageSize=1&includeFuture=False"))[0]!["competitionId"]!;
        await Enter(anna);
        await DaysPass(20);
        // The clock goes back to where it was, so the competition is open once more although anna
        // has already been there after its end.
        await DaysPass(-20);

        using var berta = await PlayerClient.Registered(server, "berta");
        await Enter(berta);
        await DaysPass(21);
        // Both must be placed: berta's later entry is not lost, and anna's is not dropped. The ids
        // are sorted because the order of the two is not under test.
        Assert.Equal(
            new[] { anna.ProfileId, berta.ProfileId }.Order(), (await Look($"competitions/{open}/placements/type/Looks")).Select(place => (string)place["profileId"]!).Order());
        // The jump logged in only anna, so berta needs her own login before her prizes are read.
        await berta.LogIn("GB|berta", "secret");
        // Anna has lived through the end twice and must still have one prize, not two.
        Assert.Equal((1, 1), (await CountPrizes(anna), await CountPrizes(berta)));

        async Task DaysPass(double days)
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(days));
            await anna.LogIn("GB|anna", "secret");
        }

        async Task<JToken> Look(string path)
        {
            await anna.LogIn("GB|anna", "secret");
            return (await anna.Get("competitions", $"{Prefix(server)}/{path}")).Json;
        }

        async Task Enter(PlayerClient player) => Assert.Equal(200, (await player.Put(
            "competitions",
            $"{Prefix(server)}/competitions/{open}/profiles/{player.ProfileId}/entries",
            new JObject { ["ugcId"] = server.Control.AddCreation(player.ProfileId, "Looks", "Mine", Picture), ["ugcType"] = "looks" })).Status);

        // No list of prizes at all is counted as 0, so a missing prize fails the comparison
        // instead of throwing.
        async Task<int> CountPrizes(PlayerClient player) => ((JArray?)(await player.Get("profilecollects", $"/v3{player.Game}/collects/Competition/children")).Json["childCollects"])?.Count ?? 0;
    }

    [Fact]
    public async Task The_work_of_a_deleted_account_takes_no_place_from_others()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        server.Control.AdvanceToCompetitionOf("Looks");
        await anna.LogIn("GB|anna", "secret");
        await berta.LogIn("GB|berta", "secret");
        var competitions = Prefix(server) + "/competitions";
        var open = (string)(await anna.Get("competitions", competitions + "?page=1&pageSize=1&includeFuture=False")).Json[0]!["competitionId"]!;
        foreach (var player in new[] { berta, anna })
        {
            var entry = new JObject { ["ugcId"] = server.Control.AddCreation(player.ProfileId, "Looks", "Mine", Picture), ["ugcType"] = "looks" };
            Assert.Equal(200, (await player.Put("competitions", $"{competitions}/{open}/profiles/{player.ProfileId}/entries", entry)).Status);
        }

        // Berta deletes her account while her entry stands and before anything is decided.
        // Afterwards only anna may appear, without a gap or a nameless place.
        await berta.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {}", new JObject { ["loginId"] = berta.LoginId, ["profileId"] = berta.ProfileId });
        server.Control.AdvanceClock(TimeSpan.FromDays(20));
        await anna.LogIn("GB|anna", "secret");

        var places = (await anna.Get("competitions", $"{competitions}/{open}/placements/type/Looks")).Json;
        Assert.Equal([anna.ProfileId], places.Select(place => (string?)place["profileId"]));
    }

    [Fact]
    public async Task Hearts_of_accounts_that_were_made_to_vote_do_not_count()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        using var clara = await PlayerClient.Registered(server, "clara");
        server.Control.AdvanceClock(TimeSpan.FromDays(1));
        // Clara is seen on this day and again after the next jump, so her account has a past when
        // the vote begins.
        await clara.RefreshGrant();
        server.Control.AdvanceClock(TimeSpan.FromDays(1));
        server.Control.AdvanceToCompetitionOf("Looks");
        foreach (var (player, name) in new[] { (anna, "anna"), (berta, "berta"), (clara, "clara") })
            await player.LogIn("GB|" + name, "secret");
        var open = (string)(await anna.Get("competitions", Prefix(server) + "/competitions?page=1&pageSize=1&includeFuture=False")).Json[0]!["competitionId"]!;
        var (coat, hat) = (await Enter(anna), await Enter(berta));

        // These accounts are registered during the competition and do nothing but love the coat.
        foreach (var voter in (string[])["dora", "emma", "fanny"])
        {
            using var made = await PlayerClient.Registered(server, voter);
            server.Control.Love(made.ProfileId, coat);
        }

        server.Control.Love(clara.ProfileId, hat);
        server.Control.AdvanceClock(TimeSpan.FromDays(20));
        await anna.LogIn("GB|anna", "secret");

        // By plain numbers the coat would lead with 3 hearts to 1. The hat comes first because
        // clara's heart counts and those of the new accounts do not.
        Assert.Equal([hat, coat], (await anna.Get("competitions", $"{Prefix(server)}/competitions/{open}/placements/type/Looks")).Json.Select(place => (string?)place["ugcId"]));

        async Task<string> Enter(PlayerClient player)
        {
            var look = server.Control.AddCreation(player.ProfileId, "Looks", "Mine", Picture);
            Assert.Equal(200, (await player.Put(
                "competitions", $"{Prefix(server)}/competitions/{open}/profiles/{player.ProfileId}/entries", new JObject { ["ugcId"] = look, ["ugcType"] = "looks" })).Status);
            return look;
        }
    }

    [Fact]
    public async Task Residents_who_had_visited_a_work_before_add_no_hearts_to_those_that_they_give_in_the_vote()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true } });
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        server.Control.AdvanceToCompetitionOf("Looks");
        await anna.LogIn("GB|anna", "secret");
        await berta.LogIn("GB|berta", "secret");
        var open = (string)(await anna.Get("competitions", Prefix(server) + "/competitions?page=1&pageSize=1&includeFuture=False")).Json[0]!["competitionId"]!;
        // The list is read before anna and berta enter, so the first entry in it is the work of a
        // resident, and the players who reacted to it serve as known residents.
        var entries = (await anna.Get("competitions", $"{Prefix(server)}/competitions/{open}/entries/type/Looks")).Json;
        var (visited, alone) = (await Enter(anna), await Enter(berta));
        // Four residents love one of the two works in advance; the other gets no heart before the
        // vote.
        foreach (var resident in (await Reactors((string)entries[0]!["ugcId"]!)).Take(4))
            server.Control.Love(resident, visited);

        server.Control.AdvanceClock(TimeSpan.FromDays(20));
        await anna.LogIn("GB|anna", "secret");

        // Both works end with four hearts. If earlier visits were added to the votes, the visited
        // one could have up to eight.
        Assert.Equal((4, 4), ((await Reactors(visited)).Count, (await Reactors(alone)).Count));

        async Task<string> Enter(PlayerClient player)
        {
            string look;
            // The lot depends on the id of the work, so new works are made until one draws 0. Both
            // entries then start with equal chances, and the only difference between them is the
            // earlier visit.
            do
                look = server.Control.AddCreation(player.ProfileId, "Looks", "Mine", Picture);
            while (CompetitionEntries.Lot(look, 36) > 0); // The lowest lot, however many residents there are.
            Assert.Equal(200, (await player.Put(
                "competitions", $"{Prefix(server)}/competitions/{open}/profiles/{player.ProfileId}/entries", new JObject { ["ugcId"] = look, ["ugcType"] = "looks" })).Status);
            return look;
        }

        async Task<List<string>> Reactors(string work) =>
            [.. (await anna.Get("profilereactions", $"/v1/reactions/sources/profilegeneratedcontent/entities/{work}/reactors")).Json.Values<string>().OfType<string>()];
    }

    [Fact]
    public async Task A_work_is_free_again_once_what_it_was_entered_for_has_left_the_list()
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-content-");
        // Both servers use the same folders, so accounts, works and entries of the first are still
        // there for the second.
        var options = new LocalBackendOptions { ContentFolder = folder.FullName, DataFolder = System.IO.Path.Combine(folder.FullName, "data") };
        // Declared outside the blocks because the second server is asked about works that were
        // made on the first.
        var (hat, coat) = ("", "");
        await ListThemes("hats", "coats");
        await using (var town = await LocalBackendServer.StartAsync(options))
        {
            using var anna = await PlayerClient.Guest(town, "anna");
            (hat, coat) = (await Enter(town, anna, "hats"), await Enter(town, anna, "coats"));
            Assert.Equal((409, 409), (await Delete(anna, hat), await Delete(anna, coat)));
        }

        // The list is rewritten between the two servers, so the second one starts without the
        // hats.
        await ListThemes("coats");
        await using (var town = await LocalBackendServer.StartAsync(options))
        {
            using var anna = await PlayerClient.Connect(town);
            await anna.LogIn("GB|anna", "secret");
            // The hat is free at once because its competition is no longer listed. The coat's is,
            // so the coat stays locked.
            Assert.Equal((204, 409), (await Delete(anna, hat), await Delete(anna, coat)));

            // A round lasts 7 days, so after 14 the coat's competition is over but still holds the
            // work. Only after 28 days in all can the coat be deleted.
            town.Control.AdvanceClock(TimeSpan.FromDays(14));
            await anna.LogIn("GB|anna", "secret");
            Assert.Equal(409, await Delete(anna, coat));
            town.Control.AdvanceClock(TimeSpan.FromDays(14));
            await anna.LogIn("GB|anna", "secret");
            Assert.Equal(204, await Delete(anna, coat));
        }

        // Both servers have been disposed at the end of their blocks, so nothing uses the folder
        // any more.
        folder.Delete(recursive: true);

        Task ListThemes(params string[] themes) => File.WriteAllTextAsync(
            System.IO.Path.Combine(folder.CreateSubdirectory("seed").FullName, "competitions.json"),
            new JObject { ["roundDays"] = 7, ["openDays"] = 7, ["themes"] = new JArray(themes.Select(theme => new JObject { ["id"] = theme, ["type"] = "Looks", ["day"] = 0 })) }.ToString());

        static async Task<string> Enter(LocalBackendServer town, PlayerClient player, string theme)
        {
            // The id of a competition begins with the id of its theme. Single also makes sure that
            // exactly one round of the theme is active.
            var open = (await player.Get("competitions", Prefix(town) + "/competitions/active")).Json["activeCompetitions"]!
                .Select(competition => (string)competition["competitionId"]!).Single(id => id.StartsWith(theme, StringComparison.Ordinal));
            var work = town.Control.AddCreation(player.ProfileId, "Looks", theme, Picture);
            Assert.Equal(200, (await player.Put(
                "competitions", $"{Prefix(town)}/competitions/{open}/profiles/{player.ProfileId}/entries", new JObject { ["ugcId"] = work, ["ugcType"] = "looks" })).Status);
            return work;
        }

        static async Task<int> Delete(PlayerClient player, string work) => (await player.Send(HttpMethod.Delete, "profilegeneratedcontent", $"/v2{player.Game}/content/{work}")).Status;
    }

    [Fact]
    public void Who_may_not_make_movies_yet_finds_something_to_take_part_in_on_each_day()
    {
        // Reads the content that the backend uses by default, so a change to the list of themes
        // can make this test fail without any change to the code.
        var calendar = new CompetitionCalendar(new ContentFiles(new LocalBackendOptions().ContentFolder));
        var begin = new DateTimeOffset(2027, 1, 1, 0, 0, 0, TimeSpan.Zero);

        // Looks at the start of each day for a whole year and keeps only what is open then. A day
        // with nothing but movies, or with nothing at all, fails the check below.
        var open = Enumerable.Range(0, 365).Select(day => begin.AddDays(day)).Select(day => calendar.At(day).FindAll(competition => competition.IsOpenAt(day))).ToList();

        Assert.All(open, competitions => Assert.Contains(competitions, competition => competition.Type != "Movies"));
    }

    [Theory]
    [InlineData("Looks", "looks")]
    [InlineData("ArtBooks", "pages")]
    [InlineData("Movies", "movies")]
    public void Residents_enter_works_of_the_kind_that_is_asked_for(string type, string works)
    {
        var content = new ContentFiles(new LocalBackendOptions().ContentFolder);
        // The file is not always named after the type: works of type ArtBooks are in pages.json.
        var made = content.Json($"seed/creations/{works}.json", new JArray()).Select(work => (string?)work["id"]).ToHashSet();

        Assert.All(
            content.Json("seed/competitions.json", new JObject())["themes"]!.Where(theme => (string?)theme["type"] == type),
            theme => Assert.Subset(made, theme["works"]!.Values<string>().ToHashSet()));
    }

    [Fact]
    public async Task A_room_with_a_secret_is_won_by_one()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true } });
        using var anna = await PlayerClient.Guest(server, "anna");
        // Goes from one competition for pages to the next until the wanted theme is the newest.
        // Advance stands behind && so that the clock moves on a day only after a miss; once the
        // theme is found, its competition is still at its beginning.
        do
            server.Control.AdvanceToCompetitionOf("ArtBooks");
        while (!((string)(await Newest())["competitionId"]!).StartsWith("dream_room", StringComparison.Ordinal) && Advance());
        var theme = (string)(await Newest())["competitionId"]!;
        // Nine days are enough for the competition to close and be decided.
        server.Control.AdvanceClock(TimeSpan.FromDays(9));
        await anna.LogIn("GB|anna", "secret");

        var winners = (await anna.Get("competitions", $"{Prefix(server)}/competitions/{theme}/placements/type/ArtBooks")).Json.Select(place => (string)place["ugcId"]!).ToList();
        var titles = new List<string>();
        // A placement is read only for the id of the work, so each title has to be fetched from
        // the work itself.
        foreach (var winner in winners)
            titles.Add((string)(await anna.Get("profilegeneratedcontent", $"/v2/profiles/content/{winner}")).Json["Title"]!);

        Assert.Contains("Wanted: left sock", titles);
        Assert.DoesNotContain("Cats of the month", titles);

        // Returns true in any case, which lets the step stand in the loop condition without ending
        // the loop.
        bool Advance()
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(1));
            return true;
        }

        // Logs in each time because the loop has moved the clock since the last request.
        async Task<JToken> Newest()
        {
            await anna.LogIn("GB|anna", "secret");
            return (await anna.Get("competitions", Prefix(server) + "/competitions?page=1&pageSize=1&includeFuture=False")).Json[0]!;
        }
    }

    /// <summary>
    /// The game id comes from the settings of the running server, so the paths fit whatever id it
    /// was started with.
    /// </summary>
    private static string Prefix(LocalBackendServer server) => $"/v1/games/{server.Settings.GameId}/culture/en-GB";
}
