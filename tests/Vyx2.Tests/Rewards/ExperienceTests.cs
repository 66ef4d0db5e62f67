/*
 * Checks how experience pushed to the client is reconciled with the answer to a request that was
 * already under way. Both rounds run one frame after NewsMissedEvent, so that the request is sent
 * before the push arrives.
 */
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Rewards;

public sealed class ExperienceTests : FlowFixture
{
    [Fact]
    public void News_of_a_level_counts_though_an_older_answer_comes_after_it()
    {
        Environments.Discover("experience");
        DataModels.Instance.Add(new Experience());
        Register<ExperienceController>();
        var (controller, model) = (Controllers.Get<ExperienceController>(), DataModels.Get<Experience>());
        model.ExperienceData = new ExperienceData { ProfileId = "me", Level = 1, Xp = 390 };

        EventBus.Instance.Publish(new NewsMissedEvent("me", CancellationToken.None));
        RunFrames(1);
        controller.UserLeveledUp(new PresenceNotificationExperienceChangedPayload { ProfileId = "me", LevelReached = 2, CurrentXp = 410 });
        // This answer holds the state before the push, level 1 with 390, and must not undo level 2
        // with 410.
        Servers.Sent[^1].Answer(200, """{ "experience": { "profileId": "me", "level": 1, "xp": 390 } }""");
        RunFrames(3);

        Assert.Equal((2, 410), (model.ExperienceData.Level, model.ExperienceData.Xp));

        // A further level was reached while the line was down, and the first fame after that comes before the answer.
        EventBus.Instance.Publish(new NewsMissedEvent("me", CancellationToken.None));
        RunFrames(1);
        // The 905 is a new total, not a gain. The answer then supplies level 3, but its 900 is
        // lower and must not replace the 905.
        controller.EarnedExperience(905);
        Servers.Sent[^1].Answer(200, """{ "experience": { "profileId": "me", "level": 3, "xp": 900 } }""");
        RunFrames(3);

        Assert.Equal((3, 905), (model.ExperienceData.Level, model.ExperienceData.Xp));
    }
}
