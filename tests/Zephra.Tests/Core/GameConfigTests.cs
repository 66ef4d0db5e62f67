/*
 * Checks how the game's settings are found in content files and what is worked out from them. Each
 * test writes the files it needs into temporary content before it asks for the settings, and
 * RecordingLog collects the errors that are reported instead of thrown. The tests at the end build
 * URLConfig or UIConfig directly, since those rules need little or no content.
 */
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class GameConfigTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => content.Dispose();

    [Fact]
    public void The_first_of_those_with_the_highest_priority_counts()
    {
        content.Write("config/GameConfig.json", """{ "type": "GameConfig", "fields": { "loginSceneName": "own" } }""");
        content.Write("config/GameConfig/a.json", """{ "type": "GameConfig", "fields": { "configPriority": 5, "loginSceneName": "a" } }""");
        content.Write("config/GameConfig/b.json", """{ "type": "GameConfig", "fields": { "configPriority": 5, "loginSceneName": "b" } }""");

        // The file outside the folder sets no priority and loses to the two with 5; of these the
        // first one wins.
        Assert.Equal("a", GameConfig.Instance.LoginSceneName);
    }

    [Fact]
    public void A_build_without_settings_says_so_and_looks_again()
    {
        // The failure isn't kept: once the file exists, the next access finds it.
        Assert.Null(GameConfig.Instance);
        Assert.Equal(["Could not load GameConfig"], log.Errors);

        content.Write("config/GameConfig.json", """{ "type": "GameConfig" }""");
        Assert.NotNull(GameConfig.Instance);
    }

    [Fact]
    public void The_build_uses_its_own_backend_and_the_programs_address()
    {
        // The null entry has to be passed over, and the entry is picked by its id, not by its
        // place in the list.
        content.Write("config/GameConfig.json", """
            { "type": "GameConfig", "fields": { "environment": { "environmentElements": [
                { "EnvironmentId": "DEVELOPMENT", "GameId": "test" },
                null,
                { "EnvironmentId": "BUILD_PRODUCTION", "GameId": "real", "UrlEU": "{backend}/eu" }
            ] } } }
            """);
        // This value takes the place of "{backend}" in the address of the entry.
        BackendAddress.Value = "https://play.example";
        var environment = GameConfig.Instance.EnvironmentConfig;

        Assert.Equal(("real", "https://play.example/eu", "BUILD_PRODUCTION"), (environment.GameId, environment.DiscoveryUrlEU, environment.EnvironmentId()));

        // The entry is looked up again on each read, so emptying the list takes effect at once and
        // gives null with one logged error.
        environment.EnvironmentElements = [];
        Assert.Null(environment.GameId);
        Assert.Equal(["EnvironmentConfig.GetEnvironmentForEnvironmentId - Environment not found"], log.Errors);
    }

    /// <summary>
    /// A line break at the end does no harm. Text that isn't a number gives 0, while a missing
    /// file, the null row, gives 9999999, so the two cases can be told apart.
    /// </summary>
    [Theory]
    [InlineData("12345\n", 12345)]
    [InlineData("12a", 0)]
    [InlineData(null, 9999999)]
    public void The_build_number_comes_from_its_file(string? text, int number)
    {
        if (text is not null)
            content.Write("buildnumber.txt", text);

        Assert.Equal(number, GameConfig.GetBuildNumber());
    }

    /// <summary>
    /// The override replaces the article's path on Android alone; iOS gets the usual one. The
    /// default article adds nothing after the language.
    /// </summary>
    [Theory]
    [InlineData(HelpDeskArticle.Privacy, "linux-desktop", true, "https://help.example/hc/de/articles/213208965")]
    [InlineData(HelpDeskArticle.Privacy, "android", true, "https://help.example/hc/de/own")]
    [InlineData(HelpDeskArticle.Privacy, "ios", true, "https://help.example/hc/de/articles/213208965")]
    [InlineData(HelpDeskArticle.Default, "android", false, "https://help.example/hc/en-us/")]
    public void Help_is_in_the_language_of_the_players_country(HelpDeskArticle article, string platform, bool isGerman, string address)
    {
        // With no country set, the address falls back to "en-us".
        if (isGerman)
            Managers.GlobalValuesManager.Set<CurrentCountryModel>(CountryModel.Countries.Single(country => country.Region == "DE"));
        var urls = new URLConfig
        {
            HelpDeskBaseUrl = "https://help.example/hc",
            HelpDeskAndroidOverrides = [new() { Id = nameof(HelpDeskArticle.Privacy), Value = "own" }],
        };

        Assert.Equal(address, urls.GetArticleUrl(article, platform));
    }

    [Fact]
    public void Files_that_change_layouts_come_from_the_settings_and_from_code()
    {
        content.Write("patches/phone.json", "{}");
        content.Write("patches/desktop.json", "{}");
        content.Write("config/UIConfig.json", """{ "type": "UIConfig", "fields": { "Patches": ["patches/phone"] } }""");
        var ui = App.Resources.Find<UIConfig>("config/UIConfig")!;

        ui.AddPatches(App.Resources.Find<TextAsset>("patches/desktop"));
        // Null adds nothing, so a file that wasn't found can be passed on as it is. Files from the
        // settings stay ahead of those added by code.
        ui.AddPatches(null);

        Assert.Equal(["phone", "desktop"], ui.Patches!.Select(file => file.Name));
    }

    [Fact]
    public void Layers_are_followed_by_the_layers_inside_them()
    {
        var ui = new UIConfig
        {
            Layers = [new() { Name = "Back", SubLayers = [new() { Name = "A" }, new() { Name = "B" }] }, new() { Name = "Front" }],
        };

        Assert.Equal(["Back", "A", "B", "Front"], ui.LayerNames);
        // A config without layers of its own still yields a fixed set of names.
        Assert.Equal(["Back", "ActivityBar", "Front", "Transitions", "Critical"], new UIConfig().LayerNames);
    }
}
