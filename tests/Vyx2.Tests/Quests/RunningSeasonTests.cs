/*
 * Checks that a season whose configured end has passed counts as no season at all, with an empty
 * name and no end.
 */
using Vyx2.Core;
using Vyx2.Quests;
using Zephra.Net;

namespace Vyx2.Tests.Quests;

public sealed class RunningSeasonTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_end_of_the_last_season_may_stay_in_the_settings()
    {
        // The server's clock stands 36 hours after the configured end, so the setting is still
        // present but expired.
        CurrentServerTime.UpdateTime("Sun, 02 Feb 2020 12:00:00 GMT");
        DataModels.Get<RemoteConfigData>().SetData(new RuntimeConfig(new() { [RemoteConfigData.SeasonalEventEndConfigName] = "2020/02/01 00:00" }));

        Assert.Equal(("", null), (RunningSeason.Name, RunningSeason.End));
        Assert.False(RunningSeason.BeginsInNextRoom);
    }
}
