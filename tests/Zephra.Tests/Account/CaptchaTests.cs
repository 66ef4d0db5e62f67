/*
 * Checks that the answer to a captcha travels with the sign-up, and that a sign-up without an
 * answer sends no captcha fields. The test fetches a captcha from the fake servers, signs up twice
 * and reads the recorded requests. The order matters: a sign-up is given just the answer, so the
 * id 7 in its body has to come from the captcha fetched before it.
 */
using Zephra.Account;
using Zephra.Tests.Net;

namespace Zephra.Tests.Account;

public sealed class CaptchaTests : IDisposable
{
    private const string Dot = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Whoever_has_read_the_picture_says_so_when_he_signs_up()
    {
        ServiceLocator.GetInstance<IInjector>().Register<IDeviceInfo, DeviceInfo>();
        Environments.Install();
        GameConfig.Instance.EnvironmentConfig.EnvironmentElements[0]!.UserCreationSalt = "salt";
        Environments.Discover("edgelogins");
        DataModels.Instance.Add(new UserSession());
        // Answers are used up in order: the captcha, then one empty object for each sign-up, which
        // makes Sent[1] and Sent[2] the two sign-ups.
        var servers = FakeServers.Install().Answer(200, $$$$"""{"data":{"captcha":{"id":"7","image":"{{{{Dot}}}}"}}}""").Answer(200, "{}").Answer(200, "{}");

        Assert.Equal("7", Finish(new GetCaptchaRequest().TrySend(default))!.Value.Id);
        Finish(new CreateLoginAndProfileRequest("Anna", isGuest: true, "secret", "en-GB", "owl").TrySend(default));
        Finish(new CreateLoginAndProfileRequest("Anna", isGuest: true, "secret", "en-GB", "").TrySend(default));

        Assert.Contains("verify: { checksum: $checksum, captchaId: $captchaId, captchaAnswer: $captchaAnswer })", servers.Sent[1].Body);
        Assert.Contains("""{\"captchaId\":\"7\",\"captchaAnswer\":\"owl\",\"checksum\":""", servers.Sent[1].Body);
        Assert.DoesNotContain("captcha", servers.Sent[2].Body);
        Assert.Contains("Machine", servers.Sent[2].RequestHeaders.Keys);
    }
}
