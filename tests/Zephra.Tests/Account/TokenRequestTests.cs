using System.Reflection;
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
    public void Computers_that_were_cloned_are_not_taken_for_one()
    {
        Assert.Equal(MachineOf("desk 1"), MachineOf("desk 1"));
        Assert.NotEqual(MachineOf("desk 1"), MachineOf("desk 2"));

        static string MachineOf(string hostname)
        {
            var clone = DispatchProxy.Create<IDeviceInfo, Clone>();
            ((Clone)clone).Hostname = hostname;
            ServiceLocator.GetInstance<IInjector>().Register(clone);
            return new GetTokenRequest("GB|Anna", "secret").Request.Parameters.Single(parameter => parameter.Key == "acr_values").Value;
        }
    }

    [Fact]
    public void Pictures_are_fetched_in_the_name_of_whoever_is_signed_in()
    {
        servers.Answer(200).Answer(200);

        Script.Finish(new GetUGCRequest("picture").TrySend(default));
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "abc", ExpiresAt = DateTime.MaxValue };
        Script.Finish(new GetUGCRequest("picture").TrySend(default));

        Assert.Equal([null, "Bearer abc"], servers.Sent.Select(exchange => exchange.RequestHeaders.GetValueOrDefault("Authorization")));
    }

    [Fact]
    public void A_picture_also_comes_while_the_token_cannot_be_renewed()
    {
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "abc", ExpiresAt = DateTime.MaxValue };
        servers.Answer(401).Answer(200);

        var request = new GetUGCRequest("picture");
        Script.Finish(request.TrySend(default));

        Assert.True(request.Completed);
        Assert.Equal(["Bearer abc", null], servers.Sent.Select(exchange => exchange.RequestHeaders.GetValueOrDefault("Authorization")));
    }

    /// <summary>A computer that differs from others by its name only.</summary>
    private class Clone : DispatchProxy
    {
        public string Hostname { get; set; } = "";

        protected override object Invoke(MethodInfo? method, object?[]? arguments) => method!.Name == $"get_{nameof(IDeviceInfo.Hostname)}" ? Hostname : "the same";
    }
}
