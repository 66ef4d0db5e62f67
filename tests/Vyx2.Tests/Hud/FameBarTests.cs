/*
 * Checks that FameBar celebrates a new level even when the list of levels is still on its way, and
 * shows the right progress once it is there. The test class stands in for INotices itself and
 * notes which kinds of notice are asked for.
 */
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Rewards;
using Zephra.Rewards;
using Zephra.Tests.Net;
using Zephra.UI;

namespace Vyx2.Tests;

public sealed class FameBarTests : FlowFixture, INotices
{
    private readonly List<NoticeKind> notices = [];

    [Fact]
    public void A_level_that_is_reached_before_the_list_of_levels_has_come_is_celebrated()
    {
        // This comes before the bar is made, so that the bar's notices end up in the list of this
        // test.
        ServiceLocator.GetInstance<IInjector>().Register<INotices>(this);
        Environments.Discover("experience");
        DataModels.Instance.Add(new ExperienceLevels());
        DataModels.Instance.Add(new Experience { ExperienceData = new ExperienceData { ProfileId = "me", Level = 1, CurrentLevelXpMax = 400 } });
        // The bar finds its parts by these instance ids, so they must match those it looks up.
        Write("bar", """
            { "id": "bar", "children": [
              { "type": "text", "instance-id": "5cb9524b-6feb-4101-97de-ed4e781434fe" }, { "type": "text", "instance-id": "eaf5520e-fe77-424f-a32b-08942b1f35f5" },
              { "type": "image", "instance-id": "2d8ca267-7aac-411a-9fc6-79323074edc9" }, { "type": "container", "instance-id": "1740ad2f-0bc5-40ef-9c96-4e2e9ac19d9d" },
              { "type": "container", "instance-id": "2b954b6b-cb62-4145-a4d1-efe157e5128a" }] }
            """);
        var screen = Open("bar");
        Script.RunFrames(2);
        var bar = new FameBar(screen);
        EventBus.Instance.BindToEvent<ExperienceEvent>(_ => bar.UpdateFame());
        Register<VYX2LoginController>();
        Controllers.Get<VYX2LoginController>().ProceedToDivuv();
        Script.RunFrames(2);

        // The first call shows the bar level 1; only the second, with level 2, is a rise to
        // celebrate.
        bar.UpdateLevel();
        DataModels.Get<Experience>().ExperienceData = new ExperienceData { ProfileId = "me", Level = 2, Xp = 405, CurrentLevelXpMin = 400, CurrentLevelXpMax = 1000 };
        bar.UpdateLevel();
        // Four seconds pass while the request for the levels is still open.
        for (var frame = 0; frame < 40; frame++)
            App.Loop.Step(0.1);
        Assert.Equal([NoticeKind.Level], notices);

        // Answers the newest request, which has been waiting since before the level rose.
        Servers.Sent[^1].Answer(200, """[{ "level": 1, "xpRequirement": 0 }, { "level": 2, "xpRequirement": 400 }, { "level": 3, "xpRequirement": 1000 }]""");
        Script.RunFrames(3);
        // Progress counts from the start of the level: 405 - 400 = 5 out of 1000 - 400 = 600.
        Assert.Equal("5 / 600", screen.Part<TextUI>("5cb9524b-6feb-4101-97de-ed4e781434fe").GetText());
    }

    /// <summary>
    /// Only notes the kind: neither isWanted nor show is run, and the caller is told that the
    /// notice was shown.
    /// </summary>
    Task<bool> INotices.Show(NoticeKind kind, Func<CancellationToken, Task<bool>> isWanted, Func<CancellationToken, Task> show, int order)
    {
        notices.Add(kind);
        return Task.FromResult(true);
    }
}
