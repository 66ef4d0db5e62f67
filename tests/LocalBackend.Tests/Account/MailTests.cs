/*
 * Drives a LocalBackendServer over HTTP and checks its mails: confirming and changing an address,
 * resetting a password, and how links end. A test starts its own server, makes players through
 * PlayerClient, and lets Asks or Forgets request a mail. It then takes the mail from
 * server.Control.Mails, where the newest stands last, and follows its link with Open (GET) or
 * Submit (POST). Positions such as Mails[^1] hold only until the next request that sends a mail,
 * so the order of calls matters. Time passes by AdvanceClock, or by ClockAhead at a restart; a
 * test that restarts a server shares a data folder between the two and deletes it at the end.
 */
using System.Net;
using System.Net.Sockets;
using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class MailTests
{
    /// <summary>
    /// The address that WithAddress stores and Forgets sends by default. Several logins of one
    /// server may have it at the same time, so a reset needs the login name as well.
    /// </summary>
    private const string Address = "anna@example.org";

    [Fact]
    public async Task An_address_counts_only_when_the_form_of_its_newest_mail_is_sent()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await Registered(server, "anna");
        // A change needs a stored address to start from. Reason yields a text only for status 409,
        // so this line checks the status too.
        Assert.Equal("noEmailAddressRegistered", Reason(await Asks(anna, "emailchange", Address)));
        // The refused forms are one without a domain, a blocked domain, a subdomain of it in other
        // case, one with a display name, and one with a control character inside quotes. Each must
        // end before a mail is made, hence the empty list afterwards.
        foreach (var refused in new[] { "nobody", "a@blocked.example", "a@mail.BLOCKED.example", "Anna <a@example.org>", "\"\u001b[2J\"@example.org" })
            Assert.Equal(422, (await Asks(anna, "firstemail/", refused)).Status);
        Assert.Empty(server.Control.Mails);

        await Asks(anna, "firstemail/", "typo@example.org");
        await Asks(anna, "firstemail/", Address);
        // Mails stand in the order of sending, so index 0 is the one to the mistyped address. The
        // second wish has already ended it, although nobody has opened it.
        var (older, newer) = (server.Control.Mails[0], server.Control.Mails[1]);
        Assert.Equal(410, (await Submit(older)).Status);
        // A GET shows the form and stores nothing, which the null on the next line proves. Only
        // the POST in Submit makes the address count.
        Assert.Equal((Address, 200), (newer.To, (await Open(newer.Link)).Status));
        Assert.Null(await EmailOf(anna));

        Assert.Equal(200, (await Submit(newer)).Status);
        Assert.Equal(Address, await EmailOf(anna));
        // The link is used up by its first POST. With an address stored, a further first address
        // is a conflict, even if it is a different one.
        Assert.Equal(410, (await Submit(newer)).Status);
        Assert.Equal(409, (await Asks(anna, "firstemail/", "other@example.org")).Status);
    }

    [Fact]
    public async Task A_link_that_is_opened_again_leads_to_the_same_page_until_that_has_ended()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await Registered(server, "anna");
        await Asks(anna, "firstemail/", Address);
        // Redirects stay unfollowed so that the Location header can be read; a client that follows
        // them would hand back the final page, without that header.
        using var browser = new HttpClient(new HttpClientHandler { AllowAutoRedirect = false });

        var page = await PageOf();
        Assert.Equal(page, await PageOf());
        // A page lasts one hour, so 61 minutes are just past its end. The link in the mail lasts
        // longer and now redirects to a new page.
        server.Control.AdvanceClock(TimeSpan.FromMinutes(61));
        Assert.NotEqual(page, await PageOf());

        async Task<Uri> PageOf() => (await browser.GetAsync(server.Control.Mails[^1].Link)).Headers.Location!;
    }

    /// <summary>
    /// In each row the region and the browser name the same language. The third value is looked for
    /// in the mail, the fourth on the page behind its link.
    /// </summary>
    [Theory]
    [InlineData("DE", "de-DE,en;q=0.5", "Ist das die E-Mail-Adresse von", "Ist das deine E-Mail-Adresse?")]
    [InlineData("DK", "da", "Er det her mailadressen til", "Er det din mailadresse?")]
    public async Task An_address_is_confirmed_in_the_language_of_its_player(string region, string languages, string mailed, string asked)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna", region);
        using var browser = new HttpClient();
        browser.DefaultRequestHeaders.Add("Accept-Language", languages);

        await Asks(anna, "firstemail/", Address);

        Assert.Contains(mailed, server.Control.Mails[^1].Markup);
        Assert.Contains(asked, await browser.GetStringAsync(server.Control.Mails[^1].Link));
    }

    [Fact]
    public async Task A_change_is_confirmed_from_the_old_address_which_then_loses_its_reset_link()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        using var berta = await Registered(server, "berta");
        // Addresses are compared without regard to case, so the stored one in capitals is no
        // change.
        Assert.Equal("emailAddressAlreadyStored", Reason(await Asks(anna, "emailchange", "ANNA@example.org")));
        // The last argument puts anna's profile into the path while berta's session sends the
        // request, so this checks that a player can't change the address of another.
        Assert.Equal(403, (await Asks(berta, "emailchange", "berta@example.org", anna.ProfileId)).Status);

        // The reset is asked for first and the change second, which is why they are found at ^2
        // and ^1 below.
        await Forgets(anna, "anna");
        await Asks(anna, "emailchange", "\"<script>\"@example.org");
        var (reset, change) = (server.Control.Mails[^2], server.Control.Mails[^1]);
        Assert.Equal(Address, change.To);
        // The new address holds markup, which must come out escaped in the mail, on the page and
        // in the answer to the form. The Submit inside this expression also confirms the change,
        // and the next two checks depend on it.
        Assert.DoesNotContain("<script>", change.Markup + (await Open(change.Link)).Text + (await Submit(change)).Text);
        Assert.Equal("\"<script>\"@example.org", await EmailOf(anna));
        // The reset link went to the old address, so it must end as soon as that address is
        // replaced, though its hour isn't over.
        Assert.Equal(410, (await Submit(reset, "new2026")).Status);
    }

    [Fact]
    public async Task A_refused_reset_does_not_tell_why()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        using var deleted = await WithAddress(server, "berta");
        await Delete(deleted);
        // Cleo has the same address as the others but stays a guest, because she never goes
        // through the UpdateLogin of Registered.
        using var guest = await PlayerClient.Guest(server, "cleo");
        await Asks(guest, "firstemail/", Address);
        await Submit(server.Control.Mails[^1]);
        // Counted after the set-up, which has itself sent mails; from here on the number must not
        // grow.
        var mails = server.Control.Mails.Count;

        // The five reasons are an unknown name, a deleted login, a guest, a wrong address, and a
        // culture that doesn't fit the region of the login.
        Answer[] answers =
        [
            await Forgets(anna, "nobody"), await Forgets(anna, "berta"), await Forgets(anna, "cleo"),
            await Forgets(anna, "anna", address: "other@example.org"), await Forgets(anna, "anna", culture: "de-DE"),
        ];

        // Distinct leaves one pair of status and text only if all five answers are equal, and
        // Single fails on a second pair. A new reason with a text of its own would therefore break
        // this test, as it would tell a stranger which names exist.
        Assert.Equal(400, Assert.Single(answers.Select(answer => (answer.Status, answer.Text)).Distinct()).Status);
        Assert.Equal(mails, server.Control.Mails.Count);
    }

    [Fact]
    public async Task Parents_who_have_agreed_get_the_link_of_a_child_without_an_address()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await Registered(server, "anna");
        // The year is counted from the clock of the backend, so the child is eight or nine
        // whenever the test runs.
        await child.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = server.Control.Now.Year - 9 });
        await child.Persisted("PrivacyUpdateMonthOfBirth", new JObject { ["mob"] = 5 });
        await child.Persisted("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = "mum@example.org" });
        // The parent has been asked but hasn't answered, so the address doesn't yet serve for a
        // reset.
        Assert.Equal(400, (await Forgets(child, "anna", "mum@example.org")).Status);

        // Submit sends only the two password fields, both empty. On a parent's link such a form,
        // without an answer field, counts as a yes, as the 204 below shows.
        await Submit(server.Control.Mails[^1]);
        Assert.Equal(204, (await Forgets(child, "anna", "Mum@example.org")).Status);

        // The request spelled the address with a capital M, yet the mail goes to the spelling that
        // was stored.
        var mail = server.Control.Mails[^1];
        Assert.Equal("mum@example.org", mail.To);
        Assert.Contains("Your child", mail.Markup);
        Assert.Equal(200, (await Submit(mail, "new2026")).Status);
        Assert.Equal(200, (await child.PasswordGrant("GB|anna", "new2026")).Status);

        // Six years on, the player is fourteen or fifteen and accepts the terms herself. The
        // address of the parent must still do for a reset, since she has stored none of her own.
        server.Control.AdvanceClock(TimeSpan.FromDays(6 * 365));
        await child.LogIn("GB|anna", "new2026");
        await child.Persisted("PrivacyAcceptTermsAndConditions");
        Assert.Equal(204, (await Forgets(child, "anna", "mum@example.org")).Status);
    }

    [Fact]
    public async Task A_reset_keeps_the_rules_ends_all_sessions_and_lifts_the_lock()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        // Five wrong passwords bring about the lock. The clock isn't moved afterwards, so the
        // login at the end can only succeed because the reset has lifted it.
        for (var attempt = 0; attempt < 5; attempt++)
            await anna.PasswordGrant("GB|anna", "guessed");
        await Forgets(anna, "anna");
        var mail = server.Control.Mails[^1];

        // Each password breaks a rule and is paired with part of the advice it must get. Five
        // characters are too few and 101 too many, and the login name is found in any case. All go
        // to the same link, so a refusal must not use it up.
        foreach (var (weak, advice) in new[]
        {
            ("", "It needs at least 6"), ("abc12", "It needs at least 6"), (new string('a', 101), "too long"), ("letters", "still needs a number"), ("123456", "still needs a letter"),
            ("anna2026", "name in it"), ("Anna2026", "name in it"), ("with space1", "only the letters A to Z, digits, _"), ("abc123!", "only the letters A to Z, digits, _"),
        })
        {
            var refusal = await Submit(mail, weak);
            Assert.Equal((422, true), (refusal.Status, refusal.Text.Contains(advice)));
        }

        // Two different entries are refused like a weak password, and the link still works on the
        // next line.
        Assert.Equal(422, (await Submit(mail, "new2026", repeated: "new2027")).Status);
        Assert.Equal(200, (await Submit(mail, "new2026")).Status);

        Assert.Equal(410, (await Submit(mail, "again2026")).Status);
        // What existed before the reset is now worthless: the access token gives 401, while the
        // refresh token and the old password give 400.
        Assert.Equal(401, (await Asks(anna, "emailchange", "thief@example.org")).Status);
        Assert.Equal(400, (await anna.RefreshGrant()).Status);
        Assert.Equal(400, (await anna.PasswordGrant("GB|anna", "old2025")).Status);
        Assert.Equal(200, (await anna.PasswordGrant("GB|anna", "new2026")).Status);
    }

    [Fact]
    public void A_language_without_words_for_a_refused_password_has_the_English_ones()
    {
        // The locale is set by hand to one without texts for this refusal, so Explain has to fall
        // back to English. No server is needed, as the texts are read from the default content
        // folder.
        var french = PasswordTexts.For(new Login("", "FR|anna", "", IsGuest: false, default, Login.Active, 0)) with { Locale = "fr_fr" };

        Assert.Equal("It is too long.", french.Explain("ZEP_PASSWORD_TOO_LONG", new ContentFiles(new LocalBackendOptions().ContentFolder)));
    }

    [Fact]
    public async Task The_page_that_the_host_has_made_for_a_new_password_stays_open_when_somebody_asks_for_a_mail()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await WithAddress(server, "anna");
        // The second offer replaces the first, so the former page answers 410. The mail asked for
        // below must not replace the second in the same way; both it and the page stay open.
        var (former, page) = (server.OfferPassword("anna")!, server.OfferPassword("anna")!);

        await Forgets(client, "anna");

        Assert.Equal((410, 200, 200), ((await Open(former)).Status, (await Open(page)).Status, (await Open(server.Control.Mails[^1].Link)).Status));
    }

    [Fact]
    public async Task Links_run_out_by_the_clock_of_the_backend()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        await Forgets(anna, "anna");
        await Asks(anna, "emailchange", "new@example.org");
        var (reset, change) = (server.Control.Mails[^2], server.Control.Mails[^1]);

        // The minutes add up. After 59 both links work, and after 61 the reset has passed its
        // hour. Seven days are 10080 minutes, so 10018 more lead to 10079, one minute before the
        // change ends, and the last 2 lead to 10081. Opening a link doesn't use it up, so it can
        // be asked again in each round.
        foreach (var (minutes, statuses) in new[] { (59, (200, 200)), (2, (410, 200)), (7 * 24 * 60 - 62, (410, 200)), (2, (410, 410)) })
        {
            server.Control.AdvanceClock(TimeSpan.FromMinutes(minutes));
            Assert.Equal(statuses, ((await Open(reset.Link)).Status, (await Open(change.Link)).Status));
        }
    }

    [Fact]
    public async Task A_mail_that_is_still_open_leads_to_the_restarted_backend_unless_another_has_taken_its_port()
    {
        var folder = Directory.CreateTempSubdirectory();
        var options = new LocalBackendOptions { DataFolder = folder.FullName };
        SentMail open;
        // The block ends the first server before the next one opens the same data folder. The mail
        // is kept outside it because its link is needed later.
        await using (var first = await LocalBackendServer.StartAsync(options))
        {
            using var anna = await WithAddress(first, "anna");
            await Forgets(anna, "anna");
            open = first.Control.Mails[^1];
        }

        // The old link works unaltered, so the restarted server must have taken the same port
        // again.
        await using (await LocalBackendServer.StartAsync(options))
            Assert.Equal(200, (await Open(open.Link)).Status);

        // The listener has to hold the port before the server starts. The server then moves to
        // another one, and the link of the stored mail must carry the new port, or it would lead
        // to the stranger.
        using (var other = new TcpListener(IPAddress.Loopback, new Uri(open.Link).Port))
        {
            other.Start();
            await using var moved = await LocalBackendServer.StartAsync(options);
            Assert.NotEqual(open.Link, moved.Control.Mails[^1].Link);
            Assert.Equal(200, (await Open(moved.Control.Mails[^1].Link)).Status);
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_link_leads_to_an_address_that_soon_ends_and_its_page_can_be_sent_all_the_same()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        await Forgets(anna, "anna");
        await Asks(anna, "emailchange", "new@example.org");
        var mail = server.Control.Mails[^1];
        using var browser = new HttpClient();
        using var page = await browser.GetAsync(mail.Link);
        // After the redirects RequestUri is the address the browser would show. It must not
        // contain the token of the mail; the token stands only in a hidden field of the form.
        var (address, markup) = (page.RequestMessage!.RequestUri!.AbsoluteUri, await page.Content.ReadAsStringAsync());
        Assert.DoesNotContain(mail.Token, address);
        Assert.Equal(200, (await Open(address)).Status);

        // The address has ended for a GET, but the page loaded earlier still carries the token,
        // and the link of a change lasts seven days. Posting that token to the same address
        // therefore succeeds.
        server.Control.AdvanceClock(TimeSpan.FromHours(1));
        Assert.Equal(410, (await Open(address)).Status);
        Assert.Contains($"""name="token" value="{mail.Token}">""", markup);
        using var form = new FormUrlEncodedContent([new("token", mail.Token)]);
        Assert.Equal(HttpStatusCode.OK, (await browser.PostAsync(address, form)).StatusCode);
        await anna.LogIn("GB|anna", "old2025");
        Assert.Equal("new@example.org", await EmailOf(anna));
    }

    [Fact]
    public async Task A_start_throws_away_the_mails_whose_links_have_ended()
    {
        var folder = Directory.CreateTempSubdirectory();
        var options = new LocalBackendOptions { DataFolder = folder.FullName };
        await using (var first = await LocalBackendServer.StartAsync(options))
        {
            using var anna = await WithAddress(first, "anna");
            await Forgets(anna, "anna");
            await Asks(anna, "emailchange", "new@example.org");
            // The three are the confirmation of the first address, already used, the reset, and
            // the change.
            Assert.Equal(3, first.Control.Mails.Count);
        }

        // Two hours later the reset has passed its hour and the used confirmation is of no more
        // use. Only the change remains, and it was sent to the old address because that one has to
        // confirm it.
        await using (var later = await LocalBackendServer.StartAsync(options with { ClockAhead = TimeSpan.FromHours(2) }))
            Assert.Equal(Address, Assert.Single(later.Control.Mails).To);
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task What_was_removed_for_good_cannot_be_read_in_the_file_either()
    {
        var folder = Directory.CreateTempSubdirectory();
        var options = new LocalBackendOptions { DataFolder = folder.FullName };
        await using (var first = await LocalBackendServer.StartAsync(options))
        {
            using var anna = await WithAddress(first, "anna");
            await anna.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {deleteLoginProfile}", new JObject { ["loginId"] = anna.LoginId, ["profileId"] = anna.ProfileId });
        }

        // Directly after the deletion the address is still in the file. Without this check the
        // absence below would prove nothing.
        Assert.Contains(Address, await State());
        // 91 days are past the ninety for which a deleted login is kept, so this start removes it
        // for good.
        await using (var later = await LocalBackendServer.StartAsync(options with { ClockAhead = TimeSpan.FromDays(91) }))
            using (await PlayerClient.Guest(later, "berta"))
                Assert.False(later.Control.HasPlayer("GB|anna"));
        // The file is searched as raw text and not by a query, because SQLite can leave the
        // content of deleted rows in its pages. The server must be closed before this is read.
        Assert.DoesNotContain(Address, await State());
        folder.Delete(recursive: true);

        Task<string> State() => File.ReadAllTextAsync(Path.Combine(folder.FullName, "backend.sqlite"));
    }

    [Fact]
    public async Task Guessing_the_address_of_a_childs_parent_soon_ends_and_so_do_mails_without_end()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        List<int> answers = [];
        // Each guess names another address. The first five are answered with 400 and the other
        // fifteen with 429, so going on yields nothing new.
        for (var guess = 0; guess < 20; guess++)
            answers.Add((await Forgets(anna, "anna", $"anna.{guess}@example.org")).Status);
        Assert.Equal((5, 15), (answers.Count(status => status == 400), answers.Count(status => status == 429)));
        // The brake on resets must not lock the login itself, otherwise anybody could shut a
        // player out by guessing.
        Assert.Equal(200, (await anna.PasswordGrant("GB|anna", "old2025")).Status);

        // Two minutes are enough for the brake to let go, and the right address then gets its
        // mail.
        server.Control.AdvanceClock(TimeSpan.FromMinutes(2));
        Assert.Equal(204, (await Forgets(anna, "anna")).Status);

        var before = server.Control.Mails.Count;
        // Twenty guests with twenty wishes each make 400, of which no more than 300 may become
        // mails. Changing the guest doesn't help, so the limit isn't counted for each player
        // alone.
        for (var i = 0; i < 20; i++)
        {
            using var guest = await PlayerClient.Guest(server, $"guest{(char)('a' + i)}");
            for (var mail = 0; mail < 20; mail++)
                await Asks(guest, "firstemail/", $"a{mail}@example.org");
        }

        Assert.InRange(server.Control.Mails.Count - before, 290, 300);
    }

    [Fact]
    public async Task A_parents_link_survives_a_restart_and_its_token_is_nowhere_in_the_state()
    {
        var folder = Directory.CreateTempSubdirectory();
        var options = new LocalBackendOptions { DataFolder = folder.FullName };
        await using (var first = await LocalBackendServer.StartAsync(options))
        {
            using var child = await Registered(first, "anna");
            await child.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = first.Control.Now.Year - 9 });
            await child.Persisted("PrivacyUpdateMonthOfBirth", new JObject { ["mob"] = 5 });
            await child.Persisted("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = "mum@example.org" });
        }

        // Read between the two servers, so it is exactly what the first has left behind.
        var state = await File.ReadAllTextAsync(Path.Combine(folder.FullName, "backend.sqlite"));
        await using (var server = await LocalBackendServer.StartAsync(options))
        {
            var mail = Assert.Single(server.Control.Mails);
            // The part of the link after the equals sign is the token. The backend must recognise
            // it after the restart without having it in readable form in its file.
            Assert.DoesNotContain(mail.Link.Split('=')[1], state);
            Assert.Contains("Be kind", (await Open(mail.Link)).Text);
            Assert.Equal(200, (await Submit(mail)).Status);

            using var child = await PlayerClient.Connect(server);
            await child.LogIn("GB|anna", "old2025");
            Assert.Equal("COMPLETED", (string?)(await child.Persisted("GetPrivacyState")).SelectToken("profiles.me.legalState.legalProcessState"));
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_deleted_login_loses_its_links_at_once_and_is_gone_after_ninety_days()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        await Forgets(anna, "anna");
        await Delete(anna);
        Assert.Equal(410, (await Submit(server.Control.Mails[^1], "new2026")).Status);

        using var newcomer = await PlayerClient.Connect(server);
        // At 89 days the name is still kept for the deleted login; one day later, at ninety, a
        // newcomer gets it.
        server.Control.AdvanceClock(TimeSpan.FromDays(89));
        Assert.Equal("nameTaken", (string?)(await newcomer.SignUp("anna", "secret"))["error"]);
        server.Control.AdvanceClock(TimeSpan.FromDays(1));
        Assert.True((bool)(await newcomer.SignUp("anna", "secret"))["success"]!);
        // The profile is gone along with the login, so nothing can be attached to its id any more.
        // The kind of exception doesn't matter here.
        Assert.ThrowsAny<Exception>(() => server.Control.AddLookalike(anna.ProfileId, "Anna"));
    }

    [Fact]
    public async Task No_player_opens_windows_on_the_machine_of_a_backend_for_many()
    {
        Assert.True(CommandLine.TryParse(["--port", "0"], out var options, out _, out _));
        await using var server = await LocalBackendServer.StartAsync(options with { DataFolder = null });
        using var anna = await PlayerClient.Connect(server);

        // AddressOf throws for a service that the backend doesn't announce. The POST below goes
        // past the announcement and must find nothing either.
        Assert.Throws<KeyNotFoundException>(() => anna.AddressOf("outbox"));
        using var http = new HttpClient();
        Assert.Equal(404, (int)(await http.PostAsync(server.Address + "/outbox/password", null)).StatusCode);
        // The announced address may come with or without its scheme; removing and adding it gives
        // a valid one in both cases.
        Assert.Contains("outbox", await http.GetStringAsync("http://" + anna.AddressOf("mailswithhost").Replace("http://", "")));
    }

    [Fact]
    public async Task The_game_opens_only_the_newest_mail_about_its_player_and_question_and_its_page_only_once()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await WithAddress(server, "anna");
        using var berta = await WithAddress(server, "berta");
        foreach (var address in (string[])["one@example.org", "two@example.org"])
            await Asks(anna, "emailchange", address);
        // Taken before the next two requests, because each adds a mail and would move this one
        // away from the end.
        var wanted = server.Control.Mails[^1].Link;
        await Forgets(anna, "anna");
        await Asks(berta, "emailchange", "berta@example.org");
        var pages = new List<string>();
        // Stands in for opening a browser: it keeps the address of the page, and the test opens it
        // itself.
        server.Control.OpenPage = page =>
        {
            pages.Add(page);
            return true;
        };

        // No mail to parents exists, so nothing may be opened. Single below confirms that only the
        // second request has led to a page.
        Assert.Equal(404, (await anna.Post("outbox", "/parents", new JObject())).Status);
        Assert.Equal(204, (await anna.Post("outbox", "/address", new JObject())).Status);
        // The same page is fetched twice, and the second answer must be 410. It leads to anna's
        // newest change, not to her later reset or to berta's mail.
        var (first, second) = (await Open(Assert.Single(pages)), await Open(pages[0]));
        Assert.Contains(wanted, first.Text);
        Assert.Equal((200, 410), (first.Status, second.Status));

        // The stranger isn't logged in, so culture and login name say whose mail is meant. Berta
        // has only mails about her address, hence 404 for a reset.
        using var stranger = await PlayerClient.Connect(server);
        Assert.Equal(404, (await stranger.Post("outbox", "/password", new JObject { ["culture"] = "en-GB", ["loginName"] = "berta" })).Status);
        Assert.Equal(204, (await stranger.Post("outbox", "/password", new JObject { ["culture"] = "en-GB", ["loginName"] = "anna" })).Status);
        Assert.Contains("forgotten the password", (await Open(pages[1])).Text);
    }

    /// <summary>
    /// Below /hc the language comes from the path, as those rows send no language. The start page
    /// and /space have none in their path and go by the Accept-Language header.
    /// </summary>
    [Theory]
    [InlineData("/", "--backend http://127.0.0.1:")]
    [InlineData("/", "im Browser kann man nicht spielen", "de-DE")]
    [InlineData("/hc", "Staying safe")]
    [InlineData("/hc/de/", "Sicher bleiben")]
    [InlineData("/hc/da/articles/213892145", "Rigtige navne")]
    [InlineData("/hc/en-us/articles/4592219379090", "outbox")]
    [InlineData("/hc/en-us/requests/new", "no support desk")]
    [InlineData("/space", "For parents")]
    [InlineData("/space", "im Spiel unter", "de-DE,de;q=0.9,en;q=0.5")]
    public async Task The_links_of_the_game_lead_to_pages(string path, string words, string languages = "")
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var browser = new HttpClient();
        browser.DefaultRequestHeaders.Add("Accept-Language", languages);
        Assert.Contains(words, await browser.GetStringAsync(server.Address + path));
    }

    /// <summary>
    /// Turns a guest into a login with the password old2025. A guest starts with the password
    /// secret, which has to be sent along as the current one.
    /// </summary>
    private static async Task<PlayerClient> Registered(LocalBackendServer server, string name)
    {
        var client = await PlayerClient.Guest(server, name);
        var variables = Ids(client);
        (variables["currentPassword"], variables["newPassword"]) = ("secret", "old2025");
        await client.Query("edgelogins", "mutation UpdateLogin($loginId: String!) {updateLoginProfile {success}}", variables);
        return client;
    }

    /// <summary>
    /// Asks for the address and confirms it at once. It takes the last mail of the server, so
    /// nothing else may send one in between.
    /// </summary>
    private static async Task<PlayerClient> WithAddress(LocalBackendServer server, string name)
    {
        var client = await Registered(server, name);
        await Asks(client, "firstemail/", Address);
        await Submit(server.Control.Mails[^1]);
        return client;
    }

    /// <summary>
    /// Makes a new object on each call, so Registered may add the passwords to its own.
    /// </summary>
    private static JObject Ids(PlayerClient client) => new() { ["loginId"] = client.LoginId, ["profileId"] = client.ProfileId };

    private static Task<JToken> Delete(PlayerClient client) =>
        client.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {deleteLoginProfile}", Ids(client));

    /// <summary>
    /// The wish is the end of the path, either firstemail/ or emailchange. Without a profileId the
    /// player asks for her own profile.
    /// </summary>
    private static Task<Answer> Asks(PlayerClient client, string wish, string address, string? profileId = null) =>
        client.Post("emailvalidation", $"/v1/profiles/{profileId ?? client.ProfileId}/emailvalidations/{wish}", new JObject { ["emailAddress"] = address });

    /// <summary>
    /// Names the player only by culture, login name and address, as somebody who can't log in
    /// would. The answer is 204 when a mail goes out, 400 on a refusal and 429 after too many
    /// tries.
    /// </summary>
    private static Task<Answer> Forgets(PlayerClient client, string name, string address = Address, string culture = "en-GB") => client.Post(
        "emailvalidation", "/v1/logins/emailvalidations/resetpassword/", new JObject { ["culture"] = culture, ["emailAddress"] = address, ["loginName"] = name });

    private static async Task<string?> EmailOf(PlayerClient client) => (string?)(await client.Persisted("GetProfileDetails")).SelectToken("profiles.me.email");

    /// <summary>
    /// Null for any status but 409, so comparing the reason checks the status as well.
    /// </summary>
    private static string? Reason(Answer answer) => answer.Status == 409 ? (string?)answer.Json["reasonPhrase"] : null;

    /// <summary>
    /// Follows redirects, so the status is that of the page behind the link. Each call has a client
    /// of its own and thus carries no cookies over.
    /// </summary>
    private static async Task<Answer> Open(string link)
    {
        using var browser = new HttpClient();
        return await Answer.Of(await browser.GetAsync(link));
    }

    /// <summary>
    /// Sends the same two fields to each kind of mail; where no password is asked for they stay
    /// empty. Without a second entry the first is repeated, so only a test that wants a mismatch
    /// has to name it.
    /// </summary>
    private static async Task<Answer> Submit(SentMail mail, string password = "", string? repeated = null)
    {
        using var browser = new HttpClient();
        using var form = new FormUrlEncodedContent([new("password", password), new("repeated", repeated ?? password)]);
        return await Answer.Of(await browser.PostAsync(mail.Link, form));
    }
}
