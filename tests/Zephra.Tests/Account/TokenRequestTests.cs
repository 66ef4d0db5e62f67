/*
 * Checks what requests tell the servers about the machine and the player. The first test builds
 * token requests without sending them and compares their acr_values parameter. The other two send
 * picture requests to fake servers and compare the Authorization headers recorded there, null
 * meaning that none was sent.
 */
using Engine;
using Zephra.Account;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Tests.Net;

namespace Zephra.Tests;

public sealed class TokenRequestTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly FakeServers servers = FakeServers.Install();

    public TokenRequestTests()
    {
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("ugccdn");
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_machine_is_told_from_its_clones_and_is_another_one_for_each_backend()
    {
        // Two separate requests from one machine have to agree, so the value cannot be random for
        // each request.
        Assert.Equal(MachineOf("desk 1"), MachineOf("desk 1"));
        Assert.NotEqual(MachineOf("desk 1"), MachineOf("desk 2"));
        Assert.NotEqual(MachineOf("desk 1"), MachineOf("desk 1", "https://stranger.example"));

        // Sets the place and the device before it builds the request, since the value depends on
        // both.
        static string MachineOf(string hostname, string backend = "https://club.example")
        {
            PlayPlace.Current = new PlayPlace("", backend, HasEarlierPlayers: false);
            ServiceLocator.GetInstance<IInjector>().Register<IDeviceInfo>(new DeviceInfo { Hostname = hostname });
            return new GetTokenRequest("GB|Anna", "secret").Request.Parameters.Single(parameter => parameter.Key == "acr_values").Value;
        }
    }

    [Fact]
    public void Pictures_are_fetched_in_the_name_of_whoever_is_signed_in()
    {
        servers.Answer(200).Answer(200);

        // Sent before there is a token, so it goes out without the header.
        Script.Finish(new GetUGCRequest("picture").TrySend(default));
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "abc", ExpiresAt = DateTime.MaxValue };
        Script.Finish(new GetUGCRequest("picture").TrySend(default));

        Assert.Equal([null, "Bearer abc"], servers.Sent.Select(exchange => exchange.RequestHeaders.GetValueOrDefault("Authorization")));
    }

    [Fact]
    public void A_picture_also_comes_while_the_token_cannot_be_renewed()
    {
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "abc", ExpiresAt = DateTime.MaxValue };
        // The token has not expired by its date, so it is sent first and the server refuses it.
        // The request then repeats itself without a token and still completes.
        servers.Answer(401).Answer(200);

        var request = new GetUGCRequest("picture");
        Script.Finish(request.TrySend(default));

        Assert.True(request.Completed);
        // Exactly two exchanges: no request to renew the token reaches the servers in between.
        Assert.Equal(["Bearer abc", null], servers.Sent.Select(exchange => exchange.RequestHeaders.GetValueOrDefault("Authorization")));
    }
}
