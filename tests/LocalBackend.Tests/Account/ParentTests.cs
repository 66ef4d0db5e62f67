/*
 * Checks how parents are asked about a child, how their yes or no works and can be altered, and
 * what others see of the child meanwhile. Child makes a young player, Asks sends a mail to a
 * parent, and Read and Send act as that parent's browser on the link from server.Control.Mails.
 * Some tests skip the mail and answer directly through server.Control. The effect is then read
 * from the child's side with GetPrivacyState, or from another player's side. After moving the
 * clock the tests log the child in again before she sends anything.
 */
using System.Net;
using LocalBackend.Tests.Creations;
using LocalBackend.Tests.Net;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class ParentTests
{
    private const string Mum = "mum@example.org";
    /// <summary>
    /// The step before a parent is asked; it also returns once the time to answer has run out or
    /// the parent has said no.
    /// </summary>
    private const string NotAsked = "REQUIRES_PARENTAL_EMAIL";
    private const string Waiting = "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_BY_PARENT";

    [Fact]
    public async Task Parents_have_seven_days_to_answer_and_their_no_is_respected_for_four_weeks()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await Child(server);
        Assert.Equal((NotAsked, null, null), await State(child));

        await Asks(child, Mum);
        Assert.Equal((Waiting, 7, null), await State(child));
        // Eight days are one more than the parents have, so the question lapses and its date
        // disappears.
        await Pass(days: 8);
        Assert.Equal((NotAsked, null, null), await State(child));

        // An empty address asks the parent named before, even though that question has lapsed.
        await Asks(child, "");
        Assert.Equal((Waiting, 7, null), await State(child));
        server.Control.RefuseAsParent(child.ProfileId);
        // A no puts the child back to the first step and sets a date 28 days ahead; 29 days later
        // that date is gone too.
        Assert.Equal((NotAsked, null, 28), await State(child));
        await Pass(days: 29);
        Assert.Equal((NotAsked, null, null), await State(child));

        async Task Pass(int days)
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(days));
            await child.LogIn("GB|anna", "secret");
        }

        async Task<(string? Step, int? DaysToAnswer, int? DaysOfNo)> State(PlayerClient client)
        {
            var state = (await client.Persisted("GetPrivacyState")).SelectToken("profiles.me.legalState")!;
            return ((string?)state["legalProcessState"], Days("parentsAskedUntil"), Days("parentsRefusedUntil"));

            // Rounded to whole days, because a little time passes between setting the date and
            // reading it. A missing date stays null and doesn't become zero.
            int? Days(string field) => (DateTime?)state[field] is { } end ? (int)Math.Round((end - server.Control.Now.UtcDateTime).TotalDays) : null;
        }
    }

    [Fact]
    public async Task All_mails_to_the_same_parent_show_the_answer_later_and_end_when_another_parent_is_asked()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await Child(server);
        // The other spelling and the empty address both mean the same parent, so the later mails
        // leave the earlier links open.
        foreach (var address in (string[])[Mum, "Mum@example.org", ""])
            await Asks(child, address);
        var links = server.Control.Mails.Select(mail => mail.Link).ToList();
        Assert.Equal("200 200 200", await StatusesOf(links));

        // Naming another parent ends the three links to the first one at once.
        await Asks(child, "dad@example.org");
        links.Add(server.Control.Mails[^1].Link);
        Assert.Equal("410 410 410 200", await StatusesOf(links));

        // Eight days let the question to dad lapse, so links[3] stays closed even when he is asked
        // anew. Six days are within the new term, so links[4] and links[5] belong to the same
        // question.
        foreach (var days in (int[])[8, 6])
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(days));
            await child.LogIn("GB|anna", "secret");
            await Asks(child, "dad@example.org");
            links.Add(server.Control.Mails[^1].Link);
        }

        server.Control.AdvanceClock(TimeSpan.FromDays(6));
        // links[4] is twelve days old by now, but links[5], only six days old, has prolonged the
        // question for both. An answer given through one link shows on the other.
        Assert.Contains("You have said no", await Send(links[4], "answer", "no"));
        server.Control.AdvanceClock(TimeSpan.FromDays(100));
        // Once answered, a link outlives the seven days, so the parent can come back to it 100
        // days later.
        Assert.Contains("You have said no", await Read(links[5]));
        Assert.Equal("410 410 410 410 200 200", await StatusesOf(links));

        await child.LogIn("GB|anna", "secret");
        // The 28 days of the no are over, so another parent can be asked, and that ends even the
        // answered links.
        await Asks(child, Mum);
        Assert.Equal("410 410 410 410 410 410", await StatusesOf(links));
    }

    [Fact]
    public async Task Parents_come_back_to_their_answer_and_to_their_address_until_the_child_is_of_age()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await Child(server);
        await Asks(child, Mum);
        var link = server.Control.Mails[^1].Link;
        Assert.Contains("ask now and then", await Read(link));

        Assert.Contains("You have said no for <b>anna</b>", await Send(link, "answer", "no"));
        // After a no the page must not show the address of the parent any more.
        Assert.DoesNotContain(Mum, await Read(link));
        // The same link takes a new answer straight after the no, without another mail.
        await Send(link, "answer", "yes");
        server.Control.AdvanceClock(TimeSpan.FromDays(100));
        Assert.Contains("You have said yes for <b>anna</b>", await Read(link));

        await child.LogIn("GB|anna", "secret");
        // An incomplete address is refused and nothing is stored; Send checks for this case that
        // the browser has stayed on the POST.
        Assert.Contains("Something is missing", await Send(link, "address", "mum@"));
        Assert.Contains("<b>mother@example.org</b>", await Send(link, "address", "mother@example.org"));
        // From now on only the new address can ask for the child's password; the former one is
        // refused at once.
        Assert.Equal((400, 204), (await Forgets(Mum), await Forgets("mother@example.org")));

        // Withdrawing the yes takes away the chat, but the address still serves for a reset.
        Assert.Contains("You have said no", await Send(link, "answer", "no"));
        Assert.Equal("No", await Chat(child));
        Assert.Equal(204, await Forgets("mother@example.org"));
        await Send(link, "answer", "yes");
        Assert.Equal("Yes", await Chat(child));

        // Five years make the child old enough to decide for herself, and the link ends with that.
        server.Control.AdvanceClock(TimeSpan.FromDays(5 * 365));
        Assert.Equal("410", await StatusesOf([link]));

        async Task<int> Forgets(string address) => (await child.Post("emailvalidation", "/v1/logins/emailvalidations/resetpassword/",
            new JObject { ["culture"] = "en-GB", ["emailAddress"] = address, ["loginName"] = "anna" })).Status;
    }

    [Fact]
    public async Task What_a_child_has_shown_is_hidden_from_a_withdrawal_until_the_next_yes_and_her_home_and_friends_stay()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await Child(server);
        using var berta = await PlayerClient.Registered(server, "berta");
        server.Control.AcceptTermsAsParent(child.ProfileId);
        server.Control.Befriend(child.ProfileId, berta.ProfileId);
        // Moves the clock to a time when a competition for looks is open, so both players log in
        // again afterwards.
        server.Control.AdvanceToCompetitionOf("Looks");
        await child.LogIn("GB|anna", "secret");
        await berta.LogIn("GB|berta", "secret");
        // The order matters: the titles and statuses compared below stand in the same places, with
        // the home last.
        var works = ((string[])["Looks", "ArtBooks", "Movies", "WAYD", "MyHome"]).Select(type => server.Control.AddCreation(child.ProfileId, type, "Mine", [1])).ToList();
        var competitions = $"/v1/games/{server.Settings.GameId}/culture/en-GB";
        var open = (string)(await child.Get("competitions", competitions + "/competitions?page=1&pageSize=1&includeFuture=False")).Json[0]!["competitionId"]!;
        await child.Put(
            "competitions", $"{competitions}/competitions/{open}/profiles/{child.ProfileId}/entries", new JObject { ["ugcId"] = works[0], ["ugcType"] = "looks" });
        Assert.Equal(("Mine Mine Mine Mine Mine", 1), await Seen(berta));
        // The ids of the files are collected while the works can still be seen, because after the
        // no four of them answer 404 and name no files.
        var files = await Task.WhenAll(works.Select(async work => (string)(await Work(berta, work)).Json["ResourceUris"]![0]!["Id"]!));

        server.Control.RefuseAsParent(child.ProfileId);
        // The first four works vanish and the entry leaves the competition. The home can still be
        // visited, but without the title the child gave it.
        Assert.Equal(("- - - - untitled", 0), await Seen(berta));
        // Somebody who has kept the id of a file must not get round the hiding, so the files
        // follow their works: four are refused, and that of the home stays.
        Assert.Equal([404, 404, 404, 404, 200], (await Task.WhenAll(files.Select(file => berta.Get("ugccdn", $"/{file}")))).Select(answer => answer.Status));
        Assert.Equal(("Mine Mine Mine Mine Mine", 1), await Seen(child));
        Assert.Single((await child.Query("edgerelationships", "query GetAllRelationships", []))["relationships"]!["nodes"]!);

        // The child may go on editing while her works are hidden, and the filter for words still
        // applies. The refused title must not replace Sun, which appears after the next yes.
        Assert.Equal((200, 422), (await Rename(works[1], "Sun"), await Rename(works[1], "You are stupid")));
        Assert.Equal(("- - - - untitled", 0), await Seen(berta));

        server.Control.AcceptTermsAsParent(child.ProfileId);
        Assert.Equal(("Mine Sun Mine Mine Mine", 1), await Seen(berta));

        async Task<int> Rename(string work, string title) => (await child.Upload(
            HttpMethod.Put, $"/v2{child.Game}/content/{work}", Records.Bson(new JObject { ["Title"] = title, ["PrivacyStatus"] = "Public" }))).Status;

        static Task<Answer> Work(PlayerClient by, string work) => by.Get("profilegeneratedcontent", $"/v2/profiles/content/{work}");

        // Gives one word for each work, a dash for 404 and untitled for a missing title, along
        // with the number of entries in the competition.
        async Task<(string Titles, int Entries)> Seen(PlayerClient by)
        {
            var answers = await Task.WhenAll(works.Select(work => Work(by, work)));
            var entries = (JArray)(await by.Get("competitions", $"{competitions}/competitions/{open}/entries/type/looks")).Json;
            return (string.Join(' ', answers.Select(answer => answer.Status == 404 ? "-" : (string?)answer.Json["Title"] ?? "untitled")), entries.Count);
        }
    }

    [Fact]
    public async Task Who_takes_her_account_back_needs_a_new_yes_and_hears_of_it()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await Child(server);
        await Asks(child, Mum);
        var link = server.Control.Mails[^1].Link;
        await Send(link, "answer", "yes");
        // Not marked as read, so the same news has to come again on the next line of the test.
        // That second time it is read.
        Assert.Equal("ParentAcceptance", await Hears(reads: false));
        Assert.Equal("ParentAcceptance", await Hears());

        await child.Query(
            "edgelogins", "mutation DeleteLoginProfile($loginId: String!) {}", new JObject { ["loginId"] = child.LoginId, ["profileId"] = child.ProfileId });
        // Logging in with takesBack undoes the deletion, but the earlier yes isn't restored with
        // it: the chat stays off.
        await child.PasswordGrant("GB|anna", "secret", takesBack: true);
        await child.LogIn("GB|anna", "secret");
        Assert.Equal("No", await Chat(child));
        Assert.Equal("AccountTakenBack", await Hears());

        // The link from before the deletion still works and asks anew, so the parent needs no
        // further mail.
        Assert.Contains("If you say yes", await Read(link));
        await Send(link, "answer", "yes");
        Assert.Equal("Yes", await Chat(child));
        // A yes after taking the account back is told differently from the first one.
        Assert.Equal("ParentAcceptanceAgain", await Hears());

        await using var line = await PresenceLine.Open(server, child, "run");
        line.Expect("11");
        await Pings(line);

        // Opens a new line and takes the news that is waiting. Sending it back as 120 marks it as
        // read; without that it stays for the next line.
        async Task<string?> Hears(bool reads = true)
        {
            await using var line = await PresenceLine.Open(server, child, "run");
            line.Expect("11");
            var news = line.Expect("100");
            if (reads)
                await line.Send("120", PresenceLine.Message("120", news));
            await Pings(line);
            return (string?)news["AcceptanceType"];
        }

        // A round trip at the end of the line: its answer shows that the backend has got past the
        // messages sent before it, so closing the line loses none.
        static async Task Pings(GameSocket line)
        {
            await line.Send("500", PresenceLine.Message("500", null));
            line.Expect("501");
        }
    }

    /// <summary>
    /// The last row has a country without texts of its own and gets English ones, yet with its own
    /// age of 15. Language and rules are thus chosen separately.
    /// </summary>
    [Theory]
    [InlineData("DE", "Darf Ihr Kind mit anderen schreiben und mitmachen?", "Pakete mit Münzen", "Schimpfwörter werden herausgefiltert.", "Sei nett.", "kann das alles lesen", "Ab 16 Jahren", "Bitte antworten Sie bis")]
    [InlineData("DK", "Må dit barn skrive med andre og være med?", "Pakker med mønter", "Grimme ord bliver fjernet.", "Vær sød.", "kan læse det hele", "er 15 år", "Svar senest")]
    [InlineData("FR", "May your child write to others and join in?", "packages with coins", "Bad words are filtered.", "Be kind.", "can read all of that", "From the age of 15", "Please answer by")]
    public async Task Parents_read_what_is_true_in_their_country(string region, params string[] sentences)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await PlayerClient.Guest(server, "anna", region);
        server.Control.MakeChild(child.ProfileId);
        await Asks(child, Mum);

        // Read sends no Accept-Language header, so the language has to come from the country of
        // the child.
        var page = await Read(server.Control.Mails[^1].Link);

        Assert.All(sentences, sentence => Assert.Contains(sentence, page));
        Assert.Equal(region == "FR", page.Contains("Without your yes"));
    }

    [Fact]
    public async Task Nobody_buries_the_mails_to_the_parents_of_others()
    {
        await using var server = await LocalBackendServer.StartAsync();
        // Sixteen guests with twenty addresses each make 320 wishes, twenty more than the limit
        // lets through.
        foreach (var guest in Enumerable.Range(0, 16))
        {
            using var greedy = await PlayerClient.Guest(server, $"greedy{(char)('a' + guest)}");
            server.Control.MakeChild(greedy.ProfileId);
            // The first four groups are the same for all guests and only the fifth differs. They
            // must count as one sender, or a single network could evade the limit by changing its
            // address.
            greedy.ComesFrom("2001:db8:1:2:" + $"{guest}:3:4:5");
            for (var mail = 0; mail < 20; mail++)
                await greedy.Post("federationgateway", "/graphql", new JObject { ["id"] = "PrivacySubmitParentEmail", ["variables"] = new JObject { ["parentEmail"] = $"nobody{mail}@example.org" } });
        }

        Assert.Equal(300, server.Control.Mails.Count);
        // This child doesn't come from that network, so the used-up limit must not stop the mail
        // to her parent.
        using var child = await Child(server);
        await Asks(child, Mum);
        Assert.Equal(301, server.Control.Mails.Count);
    }

    /// <summary>
    /// The child stays a guest with the password secret, which the tests use for later logins as
    /// GB|anna.
    /// </summary>
    private static async Task<PlayerClient> Child(LocalBackendServer server)
    {
        var child = await PlayerClient.Guest(server, "anna");
        server.Control.MakeChild(child.ProfileId);
        return child;
    }

    private static Task<JToken> Asks(PlayerClient child, string address) => child.Persisted("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = address });

    /// <summary>
    /// Picks the permission by its name and not by its place in the list; the value is the word Yes
    /// or No.
    /// </summary>
    private static async Task<string?> Chat(PlayerClient child) =>
        (string?)(await child.Persisted("GetPrivacyState")).SelectToken("profiles.me.permissions[?(@.name == 'allow_chat')].value");

    /// <summary>
    /// WhenAll keeps the order of the links whichever answer comes first, so each number stands in
    /// the place of its link.
    /// </summary>
    private static async Task<string> StatusesOf(IEnumerable<string> links)
    {
        using var browser = new HttpClient();
        return string.Join(' ', await Task.WhenAll(links.Select(async link => (int)(await browser.GetAsync(link)).StatusCode)));
    }

    /// <summary>
    /// Decoded, so that umlauts and other letters written as entities match the plain sentences of
    /// the tests. GetStringAsync throws on an error status, so Read also checks that the page is
    /// there.
    /// </summary>
    private static async Task<string> Read(string link)
    {
        using var browser = new HttpClient();
        return WebUtility.HtmlDecode(await browser.GetStringAsync(link));
    }

    /// <summary>Sends a form. Reloading the page that follows must not send it again, unless nothing was stored.</summary>
    private static async Task<string> Send(string link, string field, string value)
    {
        using var browser = new HttpClient();
        using var form = new FormUrlEncodedContent([new(field, value)]);
        var page = await browser.PostAsync(link, form);
        // After success the client has followed a redirect and its last request is a GET; after a
        // refusal it is still the POST. This is read from the final request, so automatic
        // redirects must stay on.
        Assert.Equal(page.IsSuccessStatusCode ? HttpMethod.Get : HttpMethod.Post, page.RequestMessage!.Method);
        return await page.Content.ReadAsStringAsync();
    }
}
