/*
 * Runs single start steps against a faked platform, backend and asset store: the check of the
 * game's version, the maintenance check, the reading of link parameters and the choice of a
 * default country. The constructor sets up the environment, the services and one language file. A
 * test then queues the backend's answer, runs its step to the end with Finish, and reads the
 * result from the managers, the event bus or the log.
 */
using System.Globalization;
using ContentFormat;
using Zephra.Assets;
using Zephra.Startup;
using Zephra.Tests.Net;

namespace Zephra.Tests.Startup;

public sealed class StartStepTests : IDisposable
{
    /// <summary>
    /// The platform's name goes into the address that the version check asks for, hence
    /// android_version.json below.
    /// </summary>
    private readonly TemporaryContent content = new(options => options with
    {
        Platform = new HeadlessPlatform { Name = "android" },
    });

    private readonly RecordingLog log = RecordingLog.Install();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly EventBus bus = new();

    public StartStepTests()
    {
        Environments.Install();
        Environments.Discover("client");
        // The step finds its bus through the injector, so registering this instance lets the tests
        // hear what it raises.
        ServiceLocator.GetInstance<IInjector>().Register<IEventBus>(bus);
        ServiceLocator.GetInstance<IInjector>().Register<IDeviceInfo, DeviceInfo>();
        AssetsInMemory.Install().Assets["zephra_en_us"] = new TextAsset(LanguageFile.Write([new("TOO_OLD", "Your game is too old")]));
    }

    public void Dispose() => content.Dispose();

    [Theory]
    [InlineData(105, true)]
    [InlineData(106, false)]
    public void A_build_that_the_backend_no_longer_serves_is_stopped_with_a_word_to_the_player(int build, bool isTooOld)
    {
        content.Write("buildnumber.txt", build.ToString());
        servers.Answer(200, """{ "minimumVersion": 106 }""");
        var prompts = new List<string>();
        // Translating inside the handler shows that the texts are already loaded at the moment
        // when the player is told.
        bus.BindToEvent<AppEvent>(e => prompts.Add($"{e.Type}: {Managers.LocalizationManager.Translate("TOO_OLD")}"));

        var check = new CheckGameVersionStep().RunStep(CancellationToken.None);

        if (isTooOld)
            Assert.Throws<UserPromptException>(() => Finish(check));
        else
            Finish(check);
        Assert.Equal(isTooOld ? ["GAME_NEEDS_UPDATE: Your game is too old"] : [], prompts);
        Assert.Equal(["https://client/android_version.json"], servers.Urls);
    }

    [Theory]
    [InlineData(200, """{ "maintenanceMode": true, "maintenanceText": "Back at noon" }""", true, "Back at noon")]
    [InlineData(200, """{ "maintenanceMode": false }""", false, "ZEP_MAINTAINENCE_BODY2")]
    [InlineData(200, "<html>", false, "ZEP_MAINTAINENCE_BODY2")]
    [InlineData(404, "", true, "ZEP_MAINTAINENCE_BODY2")]
    [InlineData(200, """{ "maintenanceMode": "yes" }""", false, null)]
    public void Maintenance_is_recorded_with_its_reason_and_never_stops_the_start(int status, string answer, bool isClosed, string? reason)
    {
        servers.Answer(status, answer);

        Finish(new CheckMaintenanceStatusStep().RunStep(CancellationToken.None));

        Assert.Equal((isClosed, reason), (Managers.AppManager.IsUnderMaintenance, Managers.AppManager.IsUnderMaintenanceText));
        Assert.Equal(reason is null ? 1 : 0, log.Exceptions.Count);
    }

    [Theory]
    [InlineData("https://play.example/?room=old&&room=plaza&invite=&a=b=c", "room=plaza, invite==, a=b=c=")]
    [InlineData("https://play.example/", "")]
    [InlineData("play?room=plaza", "")]
    public void The_parameters_of_the_link_are_read_as_they_stand(string link, string parameters)
    {
        ((HeadlessPlatform)App.Platform).LaunchUrl = link;

        Finish(new ProcessGetUrlParametersStep().RunStep(CancellationToken.None));

        Assert.Equal(parameters, string.Join(", ", Managers.AppManager.Parameters.Select(parameter => $"{parameter.Key}={parameter.Value}")));
    }

    [Theory]
    [InlineData(200, """{ "SuggestedCountry": "dk" }""", "DK")]
    [InlineData(200, """{ "SuggestedCountry": "AT" }""", "DE", "de-AT")]
    [InlineData(200, """{ "SuggestedCountry": "ZA" }""", "US", "en-ZA")]
    [InlineData(200, """{ "SuggestedCountry": "JP" }""", "US", "ja-JP")]
    [InlineData(200, "<html>", "US")]
    [InlineData(404, "", "US")]
    public void The_country_of_the_machine_is_only_a_suggestion(int status, string answer, string region, string language = "")
    {
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(language);
        servers.Answer(status, answer);

        Finish(CountryModel.SetDefaultCountryModel());

        Assert.Equal(region, CountryModel.GetDefaultCountryModel().Region);
        // The suggestion sets the default and leaves the current country unset.
        Assert.Null(Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>());
    }
}
