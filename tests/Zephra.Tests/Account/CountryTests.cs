/*
 * Checks that the country of a player who signs in is not replaced by a late answer about the
 * country shown before. The test shows GB, enters DE, answers DE first and GB afterwards, then
 * reads the current country and the regions announced by events.
 */
using Zephra.Account;
using Zephra.Assets;
using Zephra.Tests.Net;

namespace Zephra.Tests;

public sealed class CountryTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly List<string> languages = [];

    public CountryTests()
    {
        Environments.Install();
        Environments.Discover("loginidentity");
        new EventBus(ServiceLocator.GetInstance<IInjector>()).BindToEvent<LocalizationEvent>(e => languages.Add(e.Model.Region));
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_country_of_whoever_signs_in_stays_when_that_of_the_screen_before_is_answered_later()
    {
        CurrentCountryModel.Show(CountryModel.GetCountryModelFromCultureOrRegion("GB")).Detach("");
        RunFrames();
        var entered = CurrentCountryModel.Enter(CountryModel.GetCountryModelFromCultureOrRegion("DE"));
        RunFrames();

        servers.Sent[1].Answer(200, "{}");
        Finish(entered);
        // Entering DE may already have aborted the request for GB. If it is still open, its late
        // answer must change nothing.
        if (!servers.Sent[0].IsAborted)
            servers.Sent[0].Answer(200, "{}");
        RunFrames(3);

        Assert.Equal("DE", CurrentCountryModel.Value!.Region);
        Assert.Equal(["DE"], languages);
    }
}
