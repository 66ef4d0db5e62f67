/*
 * Drives sign-up, renaming, the legal steps and the closing of accounts through a running backend,
 * as a game client would. Apart from the table of legal cases, which asks LegalState directly,
 * each test starts its own server, connects players to it and reads its answers. Time passes when
 * a test moves the server's clock through Control, so waits of minutes or years cost nothing.
 * Registration builds the variables for the login mutations and State reads back the legal step
 * and the chat permission. Order matters within a test, because each step builds on the account
 * left by the one before.
 */
using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class RegistrationTests
{
    /// <summary>
    /// The text selects just success, yet the tests also read error and loginProfile from the
    /// answer, so they rely on the server answering with more than the selection.
    /// </summary>
    private const string Update = "mutation UpdateLogin($loginId: String!) {updateLoginProfile {success}}";

    [Fact]
    public async Task A_guest_of_age_registers_and_may_chat()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        // A new guest has given no year of birth, and chat stays at No until the last legal step
        // is done.
        Assert.Equal(("REQUIRES_YEAR_OF_BIRTH", "No"), await State(client));

        // The year is counted from the server's clock, so the player is about 30 whenever the test
        // runs.
        var step = await client.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = server.Control.Now.Year - 30 });
        Assert.Equal("REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED", (string?)step["privacy"]!["saveYearOfBirth"]!["data"]!["legalProcessState"]);

        var updated = await client.Query("edgelogins", Update, Registration(client, "Anna Bee", "secret", "better secret"));
        Assert.Equal("GB|Anna Bee", (string?)updated["updateLoginProfile"]!["loginProfile"]!["loginName"]);
        // The claims are read from the access token the client holds, so a new one has to be
        // fetched before isGuest can show the registration.
        await client.RefreshGrant();
        Assert.False((bool)PlayerClient.Claims(client.AccessToken)["isGuest"]!);

        await client.Persisted("PrivacyAcceptTermsAndConditions");
        Assert.Equal(("COMPLETED", "Yes"), await State(client));
        // The new name and password now open the account, and the pair it was created with is
        // refused with 400.
        Assert.Equal(200, (await client.PasswordGrant("GB|Anna Bee", "better secret")).Status);
        Assert.Equal(400, (await client.PasswordGrant("GB|anna", "secret")).Status);
    }

    [Fact]
    public async Task A_child_needs_a_parent_and_can_only_become_younger()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        // Her father has answered before her.
        foreach (var age in (int[])[40, 10, 9])
        {
            // An age of 40 leads straight to the terms, 10 asks for a month. The month sent for 10
            // does not carry over: after the change to 9 the month is asked for again.
            await client.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = server.Control.Now.Year - age });
            Assert.Equal((age == 40 ? "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED" : "REQUIRES_MONTH_OF_BIRTH", "No"), await State(client));
            await client.Persisted("PrivacyUpdateMonthOfBirth", new JObject { ["mob"] = 5 });
        }

        // An older age is not refused with an error. The call reports success but returns the year
        // kept from before, that of the nine-year-old, so a client must read the year from the
        // answer.
        var earlier = (await client.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = server.Control.Now.Year - 30 }))["privacy"]!["saveYearOfBirth"]!;
        Assert.Equal((true, server.Control.Now.Year - 9), ((bool)earlier["success"]!, (int)earlier["data"]!["yearOfBirth"]!));
        Assert.Equal(("REQUIRES_PARENTAL_EMAIL", "No"), await State(client));

        // All three are refused while a parent's address is awaited: a second month after one is
        // stored, acceptance by the child herself, and an address without an @. Each refusal is
        // read from the mutation's own result, with a message to show.
        foreach (var (id, variables, mutation) in new[]
        {
            ("PrivacyUpdateMonthOfBirth", new JObject { ["mob"] = 6 }, "saveMonthOfBirth"),
            ("PrivacyAcceptTermsAndConditions", null, "acceptTermsAndConditions"),
            ("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = "nobody" }, "submitParentEmail"),
        })
        {
            var refused = (await client.Persisted(id, variables))["privacy"]![mutation]!;
            Assert.False((bool)refused["success"]!);
            Assert.NotEmpty((string)refused["error"]!["message"]!);
        }

        await client.Persisted("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = "parent@example.org" });
        Assert.Equal(("REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_BY_PARENT", "No"), await State(client));

        // The password set here is the one she logs in with years later.
        await client.Query("edgelogins", Update, Registration(client, "anna", "secret", "better secret"));
        // The parent's answer is given through Control, since it does not come from the child's
        // client.
        server.Control.AcceptTermsAsParent(client.ProfileId);
        Assert.Equal(("COMPLETED", "Yes"), await State(client));

        // 6 * 365 days make the nine-year-old 14 or 15 by calendar year. The parent's consent then
        // no longer counts: the state falls from COMPLETED to a step of her own, and chat closes
        // again.
        server.Control.AdvanceClock(TimeSpan.FromDays(6 * 365));
        await client.LogIn("GB|anna", "better secret");
        Assert.Equal(("REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_NOW_OF_AGE", "No"), await State(client));
    }

    /// <summary>
    /// On 1 June 2027 the cases place the Danish limit at 15. Born in 2013 she is 14 at most, so no
    /// month is needed to ask for a parent; born in 2011 she is at least 15 and done. Only 2012
    /// depends on the month: November makes her 14, April 15, and without a month that is asked
    /// first.
    /// </summary>
    [Theory]
    [InlineData(2013, null, "REQUIRES_PARENTAL_EMAIL")]
    [InlineData(2012, null, "REQUIRES_MONTH_OF_BIRTH")]
    [InlineData(2012, 11, "REQUIRES_PARENTAL_EMAIL")]
    [InlineData(2012, 4, "COMPLETED")]
    [InlineData(2011, null, "COMPLETED")]
    public void Who_has_decided_alone_needs_a_parent_once_the_law_raises_the_age(int year, int? month, string step) =>
        Assert.Equal(step, new LegalState(year, month, TermsAcceptance.Player, LegalPolicy.Of("DK"), new DateTimeOffset(2027, 6, 1, 0, 0, 0, TimeSpan.Zero)).NextStep);

    [Fact]
    public async Task Nobody_registers_or_closes_the_account_of_another_player()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");

        foreach (var query in new[] { Update, "mutation DeleteLoginProfile($loginId: String!) {deleteLoginProfile}" })
        {
            // Berta sends her own token with Anna's loginId and profileId. Ask is used because the
            // refusal is an HTTP status, 403, and not an error inside the answer.
            var answer = await berta.Ask("edgelogins", query, Registration(anna, "berta two", "secret", "x"));
            Assert.Equal(403, answer.Status);
        }

        // For one's own account a wrong current password comes back as an error in the body, and
        // the check after it shows that the old password still holds.
        var wrong = await anna.Query("edgelogins", Update, Registration(anna, "anna", "guess", "x"));
        Assert.Equal("wrongPassword", (string?)wrong["updateLoginProfile"]!["error"]);
        Assert.Equal(200, (await anna.PasswordGrant("GB|anna", "secret")).Status);
    }

    [Fact]
    public async Task Nobody_talks_by_his_name()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");

        // The same kind of sentence is tried with spaces, with capitals, with underscore and
        // hyphen, and run together, so splitting at spaces alone would not pass.
        foreach (var sentence in (string[])["What is your real name", "HowOldAreYou", "Come to the beach", "i_wait-for you there", "Meetme"])
            Assert.Equal("nameNotAllowed", (string?)(await anna.SignUp(sentence, "secret"))["error"]);
        Assert.Equal("nameNotAllowed", await Rename("berta", isGuest: true));
        // Null means that the rename went through. A name of several words is fine as long as it
        // does not talk.
        Assert.Null(await Rename("Anna van Berg"));
        Assert.Equal("nameNotAllowed", await Rename("clara"));

        // Capitals begin new words.
        using var guest = await PlayerClient.Guest(server, "Annadoof");
        // The guest got in as Annadoof. Only the capital D makes the second word visible, so the
        // same letters are now refused.
        Assert.Equal("nameNotAllowed", (string?)(await guest.Query("edgelogins", Update, Registration(guest, "AnnaDoof", "secret", "secret")))["updateLoginProfile"]!["error"]);

        // Clara was refused just above and passes below, once chat is allowed.
        server.Control.AllowChat(anna.ProfileId);
        // A refused password must leave the name alone too: the same rename to clara has to
        // succeed on the next line.
        Assert.Equal("invalidPassword", await Rename("clara", newPassword: ""));
        // Tuple items run from left to right, so this is a sequence: clara and doris pass, emily
        // is one change too many, and doris passes again because she already has that name. After
        // 31 days emily goes through.
        Assert.Equal((null, null, "nameNotAllowed", null), (await Rename("clara"), await Rename("doris"), await Rename("emily"), await Rename("doris")));
        server.Control.AdvanceClock(TimeSpan.FromDays(31));
        await anna.RefreshGrant();
        Assert.Null(await Rename("emily"));

        // Returns the error, or null on success. The new password defaults to the current one, so
        // calls can follow each other with "secret"; the initializer overwrites the isGuest value
        // that Registration sets.
        async Task<string?> Rename(string name, bool isGuest = false, string newPassword = "secret") => (string?)(await anna.Query(
            "edgelogins", Update, new JObject(Registration(anna, name, "secret", newPassword)) { ["isGuest"] = isGuest }))["updateLoginProfile"]!["error"];
    }

    [Fact]
    public async Task In_a_group_nobody_gets_the_name_of_a_player_from_another_country_and_equal_names_from_before_stay()
    {
        // Both servers use this folder one after the other. The first leaves two players named
        // anna in it, from GB and US, and is disposed before the second opens the data.
        var folder = Directory.CreateTempSubdirectory("vyx2-group-").FullName;
        await using (var home = await LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = folder }))
        {
            foreach (var region in (string[])["GB", "US"])
                (await PlayerClient.Guest(home, "anna", region)).Dispose();
        }

        await using (var group = await LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = folder, Settings = new() { IsForGroup = true } }))
        {
            using var anna = await PlayerClient.Connect(group);
            await anna.LogIn("US|anna", "secret");
            // Keeping one's own name while changing the password must pass, although the other
            // anna has the same name.
            var renamed = await anna.Query("edgelogins", Update, Registration(anna, "anna", "secret", "better secret"));
            Assert.True((bool)renamed["updateLoginProfile"]!["success"]!);

            // Neither capitals nor an umlaut make a new name: both count as anna, even for a
            // player from a third country.
            foreach (var name in (string[])["Anna", "änna"])
                Assert.Equal("nameTaken", (string?)(await anna.SignUp(name, "secret", region: "DE"))["error"]);
            Assert.False((bool)(await anna.Get("profileidentity", "/v1/profiles/names/availability?culture=de-DE&name=anna")).Json["isAvailable"]!);
            Assert.True((bool)(await anna.SignUp("berta", "secret", region: "DE"))["success"]!);
        }

        // Deleted after both servers are disposed, so that neither still uses the data.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Who_found_a_game_open_cannot_guess_its_password()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");

        for (var guess = 0; guess < 5; guess++)
            Assert.Equal("wrongPassword", await Change($"guess {guess}"));
        // After five wrong guesses even the right password is turned away, so the answer tells a
        // guesser nothing. Sixteen minutes later it is accepted again.
        Assert.Equal("tooManyAttempts", await Change("secret"));
        server.Control.AdvanceClock(TimeSpan.FromMinutes(16));
        Assert.Null(await Change("secret"));

        async Task<string?> Change(string password) =>
            (string?)(await anna.Query("edgelogins", Update, Registration(anna, "anna", password, "x")))["updateLoginProfile"]!["error"];
    }

    [Fact]
    public async Task A_closed_account_lets_nobody_in_any_more()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        await client.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {deleteLoginProfile}",
            new JObject { ["loginId"] = client.LoginId, ["profileId"] = client.ProfileId });

        // The client still holds the access token from before the closing. It must stop working at
        // once, as must the refresh grant, while the password grant gives the reason.
        Assert.Equal(401, (await client.Get("profilewallet", $"/v1{client.Game}/balance")).Status);
        Assert.Equal(400, (await client.RefreshGrant()).Status);
        Assert.Equal("DeactivatedWithGracePeriod", (string?)(await client.PasswordGrant("GB|anna", "secret")).Json["error_description"]);
    }

    [Fact]
    public async Task An_account_is_closed_only_soon_after_its_password_and_taken_back_by_it()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        await client.Query("edgelogins", Update, Registration(client, "anna", "secret", "better secret"));

        // Closing needs a recent password login. Six minutes are too long, and renewing the grant
        // does not count as giving the password, hence 403 until LogIn.
        server.Control.AdvanceClock(TimeSpan.FromMinutes(6));
        await client.RefreshGrant();
        Assert.Equal(403, (await Close()).Status);
        await client.LogIn("GB|anna", "better secret");
        Assert.Equal(200, (await Close()).Status);

        server.Control.AdvanceClock(TimeSpan.FromDays(89));
        // On day 89 the account can still be taken back, but it needs both the right password and
        // takesBack; either one alone gives 400.
        Assert.Equal(400, (await client.PasswordGrant("GB|anna", "guess", takesBack: true)).Status);
        Assert.Equal(400, (await client.PasswordGrant("GB|anna", "better secret")).Status);
        Assert.Equal(200, (await client.PasswordGrant("GB|anna", "better secret", takesBack: true)).Status);
        // Day 91 after the closing: a plain login works, so taking the account back has really
        // ended the closing and not just paused it.
        server.Control.AdvanceClock(TimeSpan.FromDays(2));
        await client.LogIn("GB|anna", "better secret");

        Task<Answer> Close() => client.Ask(
            "edgelogins", "mutation DeleteLoginProfile", new JObject { ["loginId"] = client.LoginId, ["profileId"] = client.ProfileId });
    }

    /// <summary>
    /// The ids come from the given client, which need not be the one that sends the request; the
    /// test with Berta depends on that.
    /// </summary>
    private static JObject Registration(PlayerClient client, string name, string currentPassword, string newPassword) => new()
    {
        ["loginId"] = client.LoginId,
        ["profileId"] = client.ProfileId,
        ["name"] = name,
        ["currentPassword"] = currentPassword,
        ["newPassword"] = newPassword,
        ["isGuest"] = false,
    };

    /// <summary>
    /// Single throws unless the answer lists allow_chat exactly once, so a missing or doubled
    /// permission fails the test here.
    /// </summary>
    private static async Task<(string? Step, string? Chat)> State(PlayerClient client)
    {
        var me = (await client.Persisted("GetPrivacyState"))["profiles"]!["me"]!;
        return ((string?)me["legalState"]!["legalProcessState"],
            (string?)me["permissions"]!.Single(permission => (string?)permission["name"] == "allow_chat")["value"]);
    }
}
