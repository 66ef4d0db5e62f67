/*
 * Tests how MyProfile sends the attributes of the player to the service: which answers count as
 * saved, which mean that there are none, and in what order several saves leave. The constructor
 * prepares the runtime, a token that does not expire and the profile "me", because each test
 * changes or requests attributes at once. FakeServers stands in for the network: a test either
 * sets an answer beforehand or answers the requests in Sent one by one. After an answer the frames
 * must run before its effect can be checked.
 */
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

    public MyProfileTests()
    {
        _ = new EventBus();
        Services.Instance.Add(new ProfileService());
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("profileattributes");
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "access", ExpiresAt = DateTime.MaxValue };
        MyProfile.Instance.SetUserData(new(new ProfileAttributes { ProfileId = "me", AvatarId = "avatar", AdditionalData = [] }));
    }

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// The status alone does not decide: an empty body passes with 204 and with 200, but
    /// "&lt;html&gt;" leaves the profile unsaved although it also comes with 200.
    /// </summary>
    [Theory]
    [InlineData(204, "", true)]
    [InlineData(200, "", true)]
    [InlineData(200, "<html>", false)]
    public void A_change_may_be_confirmed_without_a_word(int status, string answer, bool isSaved)
    {
        servers.Answer(status, answer);
        MyProfile.Instance.Attributes!.SetMood("happy");
        MyProfile.Instance.SaveProfileAttributes();
        RunFrames(3);

        Assert.Equal(isSaved, MyProfile.Instance.IsSaved);
    }

    /// <summary>Whoever has none is asked to make an avatar, which would replace the one that he may have.</summary>
    [Theory]
    [InlineData(404, typeof(NoProfileForGameServiceException))]
    [InlineData(204, typeof(NoProfileForGameServiceException))]
    [InlineData(200, typeof(ServiceException))]
    [InlineData(400, typeof(ServiceException))]
    public void Only_whose_service_says_so_has_no_attributes(int status, Type expected)
    {
        servers.Answer(status);

        // Assert.Throws wants exactly the expected type, so the rows for 200 and 400 would fail on
        // NoProfileForGameServiceException even if it derived from ServiceException.
        Assert.Throws(expected, () => Finish(new GetProfileAttributesRequest("me").Send(default)));
    }

    [Fact]
    public void What_was_changed_last_is_also_saved_last_though_an_earlier_save_is_repeated()
    {
        // No frame runs between the three saves, so the later moods are set while the first
        // request is still unanswered.
        foreach (var mood in (string[])["sad", "angry", "happy"])
        {
            MyProfile.Instance.Attributes!.SetMood(mood);
            MyProfile.Instance.SaveProfileAttributes();
        }

        servers.Sent[0].Answer(503);
        // Answers the requests at 1 to 3 as far as they exist. ElementAtOrDefault gives null for
        // one that was not sent, so the test does not prescribe how many requests the three saves
        // need.
        for (var i = 1; i < 4; i++)
        {
            RunFrames(3);
            servers.Sent.ElementAtOrDefault(i)?.Answer(200, "{}");
        }

        RunFrames(3);
        // Only the order at the end counts: a repeated "sad" may be among the requests, but the
        // last of them must carry "happy".
        Assert.Contains("happy", servers.Sent[^1].Body);
        Assert.True(MyProfile.Instance.IsSaved);
    }

    /// <summary>A service may take all attributes from each save, and a late one would bring back what they were before.</summary>
    [Fact]
    public void A_save_waits_until_the_one_before_it_is_done()
    {
        MyProfile.Instance.Attributes!.SetMood("sad");
        MyProfile.Instance.SaveProfileAttributes();
        MyProfile.Instance.Attributes.SetMood("happy");
        // This way of saving returns a task, which is kept so that the test can wait for the
        // second save to end.
        var last = MyProfile.Instance.SaveAttributesAdditionalData(default);
        RunFrames(3);
        // The first request has no answer yet, so the second save must still be held back after
        // three frames. Sent[1] exists only once Sent[0] has been answered.
        Assert.Single(servers.Sent);

        servers.Sent[0].Answer(200, "{}");
        RunFrames(3);
        servers.Sent[1].Answer(200, "{}");
        Finish(last);
        Assert.Contains("happy", servers.Sent[1].Body);
    }

    [Fact]
    public void The_last_save_before_a_sign_out_waits_for_none_and_a_waiting_one_is_dropped()
    {
        MyProfile.Instance.Attributes!.SetMood("sad");
        MyProfile.Instance.SaveProfileAttributes();
        // Queued behind the unanswered "sad", this save is the one that must be dropped later.
        var waiting = MyProfile.Instance.SaveAttributesAdditionalData(default);
        MyProfile.Instance.Attributes.SetMood("happy");
        // Must come before the next save, which is then sent although the first request is still
        // open.
        MyProfile.Instance.SkipTheQueue();
        MyProfile.Instance.SaveAttributesAdditionalData(default).Detach("The last save");
        MyProfile.Instance.Reset();
        RunFrames(3);
        Assert.Contains("happy", servers.Sent[^1].Body);

        servers.Sent[0].Answer(200, "{}");
        RunFrames(3);
        Assert.True(waiting.IsCanceled);
        // The two are "sad" and the final "happy". The late answer to the first must not send the
        // waiting save after all, as that would make three.
        Assert.Equal(2, servers.Sent.Count);
    }
}
