namespace LocalBackend.Tests.Rooms;

public sealed class CompanyTests
{
    [Fact]
    public async Task Residents_stroll_through_the_plaza_until_enough_players_are_there()
    {
        await using var backend = await LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        await using var anna = await Visitor.Enter(backend, "anna");
        var residents = (await anna.Ask("avt:getall"))["avatars"]!.Select(avatar => (int)avatar["ownerSessionId"]!).ToArray();
        Assert.Equal(3, residents.Distinct().Count());

        for (var steps = 0; steps < 3; steps++)
        {
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(10));
            var step = (await anna.HeardUntil("7103", "7106"))[^1];
            Assert.Contains((int)step.Content["sessionId"]!, residents);
        }

        var others = await Task.WhenAll(Enumerable.Range(0, 5).Select(i => Visitor.Enter(backend, "guest" + i, asGuest: true)));
        Assert.Equal(others.Select(other => other.SessionId).Order(), (await anna.Ask("avt:getall"))["avatars"]!.Select(avatar => (int)avatar["ownerSessionId"]!).Order());
        foreach (var other in others)
            await other.DisposeAsync();
        Assert.Empty(backend.Control.UnexpectedFailures);
    }
}
