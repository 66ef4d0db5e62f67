/*
 * Checks how the backend stores the free-form attributes of a player's game and which of them it
 * shows to others. Before each test two guests are made, and anna's attributes are created with an
 * avatar that she has just uploaded. The tests then change those attributes through Save and look
 * at the outcome as anna or as berta.
 */
using LocalBackend.Tests.Creations;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

/// <summary>What a player's game keeps with the backend, and what others notice of it.</summary>
public sealed class SettingsTests() : BackendFixture(new BackendSettings { HasSeason = true })
{
    private PlayerClient anna = null!;
    private PlayerClient berta = null!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        (anna, berta) = (await Guest("anna"), await Guest("berta"));
        var avatar = (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/avatars", Records.Avatar())).Json["id"];
        // The first save goes by Post to create the attributes; the tests' own saves use Put, the
        // default of Save.
        Assert.Equal(200, await Save($$"""{ "avatarId": "{{avatar}}" }""", HttpMethod.Post));
    }

    /// <summary>The database would end each query that comes across the first of these, and the disk would fill with the others.</summary>
    [Theory]
    [InlineData("undefined", 0)]
    [InlineData("x", 300)]
    [InlineData("\u0001", 100)]
    public async Task Settings_that_no_game_writes_are_refused_and_others_still_get_their_goals(string word, int times)
    {
        // Zero leaves the word bare, so undefined arrives as an unquoted token; otherwise the word
        // is repeated inside quotes, as with 300 times x.
        var value = times == 0 ? word : $"\"{string.Concat(Enumerable.Repeat(word, times))}\"";
        var values = string.Join(", ", Enumerable.Range(0, 40).Select(number => $"\"{number}\": {value}"));
        // The tuple is evaluated from left to right, so berta asks for her quests only after the
        // refused save.
        Assert.Equal((400, 200), (
            await Save($$"""{ "additionalData": { {{values}} } }"""),
            (await berta.Get("quests", $"/v2{berta.Game}/quests?questType=RandomDailyQuest")).Status));
    }

    [Fact]
    public async Task Others_get_only_what_their_games_show()
    {
        await Save("""{ "additionalData": { "Gender": "Girl", "DefaultMyHome": "1", "WAYD": "2", "ProfilePopupCustomization": "3", "ChatRoomPositionData": "plaza", "Mood": "sad" } }""");

        Assert.Equal(["ChatRoomPositionData", "DefaultMyHome", "Gender", "Mood", "ProfilePopupCustomization", "WAYD"], await SeenBy(anna));
        // Of the six values sent, ChatRoomPositionData and Mood are withheld from berta.
        Assert.Equal(["DefaultMyHome", "Gender", "ProfilePopupCustomization", "WAYD"], await SeenBy(berta));

        async Task<IEnumerable<string>> SeenBy(PlayerClient player) =>
            ((JObject)(await player.Get("profileattributes", $"/v1{anna.Game}/attributes")).Json["additionalData"]!).Properties().Select(value => value.Name).Order();
    }

    private async Task<int> Save(string body, HttpMethod? method = null) =>
        (await anna.Send(method ?? HttpMethod.Put, "profileattributes", $"/v1{anna.Game}/attributes", PlayerClient.Json(body))).Status;
}
