/*
 * Tests how disguised words and piled-up marks in players' texts are treated, partly through a
 * running server and partly on PlayerTexts directly. The server tests start their own server and
 * ask it as a client would, once for texts and once for names.
 */
using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class DisguisedWordTests
{
    /// <summary>
    /// The mask is as long as what was written, hidden signs included: "stupid" with a sign of no
    /// width inside gives seven "#". Signs around the word stay, as in "_######_".
    /// </summary>
    [Fact]
    public async Task The_filter_reads_a_text_as_the_eye_does()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        (string Written, string Shown)[] texts =
        [
            ("so stu\u200Bpid!", "so #######!"), ("_stupid_", "_######_"), ("loser1", "#####1"), ("shut \u00A0up", "########"),
            ("ｄｕｍｂ", "####"), ("blo\u0308d", "#####"), ("call0123456", "call#######"), ("a dumbbell 😀 \uFFFE", "a dumbbell 😀 \uFFFE"),
        ];

        foreach (var (written, shown) in texts)
        {
            var answer = await anna.Query("edgeugc", "query PreCheckText", new JObject { ["text"] = written });
            // The path searches at any depth; if nothing is found, the null fails the comparison.
            Assert.Equal(shown, (string?)answer.SelectToken("..restrictedPolicy.filteredText"));
        }
    }

    /// <summary>
    /// Of 150 marks on one letter four remain, and the line break becomes a space.
    /// </summary>
    [Fact]
    public void Marks_do_not_grow_over_the_lines_of_others()
    {
        Assert.Equal("so\u0302\u0302\u0302\u0302 high", PlayerTexts.AsOneLine($"so{new string('\u0302', 150)}\nhigh"));

        // Joined emoji and letters with a few marks must come back sign for sign.
        const string ordinary = "👨‍👩‍👧‍👦 1️⃣ Vie\u0323\u0302t שָׁלוֹם ก็";
        Assert.Equal(ordinary, PlayerTexts.AsOneLine(ordinary));
    }

    [Fact]
    public async Task A_name_passes_the_filter()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Connect(server);

        foreach (var name in (string[])["Anna is stupid", "StupidAnna", "shut_up", "loser99", "www Anna", "Dumbbell"])
            Assert.Equal((name, name == "Dumbbell"), (name, await IsAllowed(name)));

        // Everybody chooses his country freely, whatever a word means there.
        foreach (var (culture, name) in ((string, string)[])[("nb-NO", "Rape Mila"), ("da-DK", "Kys Mila"), ("sv-SE", "Fick Mila"), ("nl-NL", "Ihr Huren"), ("fr-FR", "Retard Tim")])
            Assert.Equal((name, false), (name, await IsAllowed(name, culture)));

        // The name is escaped because it may hold spaces. The culture must not excuse a word: "Kys
        // Mila" is refused for da-DK, though FilteredWordTests lets a Danish text say it.
        async Task<bool> IsAllowed(string name, string culture = "en-GB") =>
            (bool)(await client.Get("profileidentity", $"/v1/profiles/names/availability?culture={culture}&name={Uri.EscapeDataString(name)}")).Json["isAllowed"]!;
    }
}
