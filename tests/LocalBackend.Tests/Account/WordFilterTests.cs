/*
 * Checks which chat texts the backend lets through and how it masks the rest. Each test signs up a
 * guest, sends one text to PreCheckText and compares the verdict with the player's standing. The
 * first test looks at both policies in one answer, and the second at how level, membership, age
 * and region choose between them.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class WordFilterTests
{
    /// <summary>
    /// Stupid counts as a word but not inside stupidly, and the digits of a time are not taken for
    /// a phone number.
    /// </summary>
    [Theory]
    [InlineData("A stupidly nice day", true, true)]
    [InlineData("You are STUPID!", false, false)]
    [InlineData("Call me: 0123456789", false, false)]
    [InlineData("Please add me on it", false, true)]
    [InlineData("2030-05-01T10:00:00", true, true)]
    public async Task A_text_is_checked_more_strictly_for_new_players(string text, bool isFineForNew, bool isFineForTrusted)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");

        var answer = (await anna.Query("edgeugc", "query PreCheckText($text: String!) {}", new JObject { ["text"] = text }))["preCheckText"]!;

        Assert.Equal((2, isFineForNew), ((int)answer["policy"]!, (bool)answer["isMessageOk"]!));
        Assert.Equal((!isFineForNew, !isFineForTrusted), (
            (bool)answer["restrictedPolicy"]!["hasFilteredParts"]!, (bool)answer["unrestrictedPolicy"]!["hasFilteredParts"]!));
        foreach (var part in answer["restrictedPolicy"]!["filteredParts"]!)
        {
            // The end given is that of the last letter, while a range stops before its end, hence
            // the 1: STUPID in the second text spans 8 to 13, so the range is 8..14.
            var (start, end) = ((int)part["start"]!, (int)part["end"]! + 1);
            Assert.Equal((string?)part["match"], text[start..end]);
            // Only this one part is masked in the comparison, so a text with two filtered parts
            // would not fit this test.
            Assert.Equal(text[..start] + new string('#', end - start) + text[end..], (string?)answer["restrictedPolicy"]!["filteredText"]);
        }
    }

    /// <summary>
    /// Level 5 or a membership is enough for an adult, and in GB also for a child of 9, but in US
    /// the child is refused even with both.
    /// </summary>
    [Theory]
    [InlineData("GB", 30, 1, false, false)]
    [InlineData("GB", 30, 5, false, true)]
    [InlineData("GB", 30, 1, true, true)]
    [InlineData("GB", 9, 5, false, true)]
    [InlineData("US", 30, 5, false, true)]
    [InlineData("US", 9, 5, true, false)]
    public async Task The_level_or_a_membership_opens_every_word_but_for_children_whose_law_asks_for_known_ones(string region, int age, int level, bool isVip, bool isFine)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna", region);
        // The year is counted from the server's clock, which the tests can move, and not from the
        // machine's.
        await anna.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = server.Control.Now.Year - age });
        server.Control.RaiseTo(anna.ProfileId, level);
        if (isVip)
            server.Control.GrantVip(anna.ProfileId, TimeSpan.FromDays(1));

        var answer = await anna.Query("edgeugc", "query PreCheckText($text: String!) {}", new JObject { ["text"] = "My school is called Sunny Hill" });

        Assert.Equal(isFine, (bool)answer["preCheckText"]!["isMessageOk"]!);
    }
}
