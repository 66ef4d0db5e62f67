/*
 * Opens the login calendar by event if its controller says it was not shown today, and ends on the
 * first LoginCalendarClosedEvent.
 */
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Opens the login calendar once a day.</summary>
public sealed class InitialLoginCalendarHandler : InitialPopupHandlerBase
{
    protected override NoticeKind Kind => NoticeKind.Calendar;

    public override Task<bool> ShouldShow(CancellationToken cancellationToken) =>
        Task.FromResult(!ServiceLocator.GetInstance<ILoginCalendarController>().ShownToday());

    public override Task ShowPopupAsync(CancellationToken token)
    {
        // Bound before the opening event goes out, so a close during Publish is not missed.
        CloseOn<LoginCalendarClosedEvent>(static _ => true, token);
        EventBus.Instance.Publish(new LoginCalendarOpenEvent());
        return Task.CompletedTask;
    }
}
