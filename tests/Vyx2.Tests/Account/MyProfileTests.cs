using Vyx2.Account;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Account;

public sealed class MyProfileTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly FakeServers servers = FakeServers.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void What_was_changed_last_is_also_saved_last_though_an_earlier_save_is_repeated()
    {
        _ = new EventBus();
        Services.Instance.Add(new ProfileService());
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("profileattributes");
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "access", ExpiresAt = DateTime.MaxValue };
        MyProfile.Instance.SetUserData(new(new ProfileAttributes { ProfileId = "me", AvatarId = "avatar", AdditionalData = [] }));

        foreach (var mood in (string[])["sad", "angry", "happy"])
        {
            MyProfile.Instance.Attributes!.SetMood(mood);
            MyProfile.Instance.SaveProfileAttributes();
        }

        servers.Sent[0].Answer(503);
        for (var i = 1; i < 4; i++)
        {
            RunFrames(3);
            servers.Sent.ElementAtOrDefault(i)?.Answer(200, "{}");
        }

        RunFrames(3);
        Assert.Contains("happy", servers.Sent[^1].Body);
        Assert.True(MyProfile.Instance.IsSaved);
    }
}
