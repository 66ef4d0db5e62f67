/*
 * Opens two notices in a row and checks that, just after the first has ended and the second has
 * appeared, a press is ignored.
 */
using System.Numerics;
using EndToEnd.Content;
using Engine;
using Gallery.Offline;
using Vyx2.Hud;
using Zephra.Core;
using Zephra.UI;

namespace EndToEnd.Hud;

public sealed class NoticesTests : IDisposable
{
    private readonly Runtime runtime = Repository.StartRuntime();

    public NoticesTests() => OfflineFramework.Start();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_second_half_of_a_double_click_on_a_notice_does_not_close_the_next_one()
    {
        var (notices, isClosed, isNextOpen) = (new Notices(), false, false);
        Show(() => isClosed);
        // The assignment yields true and is negated, so the first poll records that this notice is
        // open and the notice itself does not end.
        Show(() => !(isNextOpen = true));
        Step(20);
        Assert.False(isNextOpen);

        isClosed = true;
        // Half a second of frames, in which the second notice must open while presses are still
        // held off.
        Step(5);

        Assert.True(isNextOpen);
        Assert.True(App.Events.IgnoresPressAt(Vector2.Zero));

        void Show(Func<bool> ends) =>
            notices.Show(NoticeKind.Purchase, static _ => Task.FromResult(true), async token => await App.Loop.Until(ends, token)).Detach("A notice has failed");
    }

    private void Step(int frames)
    {
        for (var frame = 0; frame < frames; frame++)
            runtime.Loop.Step(0.1);
    }
}
