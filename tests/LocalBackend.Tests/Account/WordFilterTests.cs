using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class WordFilterTests
{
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
            var (start, end) = ((int)part["start"]!, (int)part["end"]! + 1);
            Assert.Equal((string?)part["match"], text[start..end]);
            Assert.Equal(text[..start] + new string('#', end - start) + text[end..], (string?)answer["restrictedPolicy"]!["filteredText"]);
        }
    }
}
