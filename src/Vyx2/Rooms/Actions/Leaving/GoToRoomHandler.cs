using Vyx2.Analytics;
using Vyx2.Hud;
using Vyx2.Quests;
using Zephra.Analytics;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>
/// Requests a place in the next room as soon as the door is clicked, so that the answer arrives while the avatar walks. After the end of a season the
/// request waits until the avatar is at the door, because getting a place starts the next season and the player might still turn back.
/// </summary>
public sealed class GoToRoomHandler : AsyncActionHandler<GoToRoomAction>
{
    private const double SecondsBeforeRetry = 1;

    private JoinChatRoomResponse? response;
    private bool hasAsked;
    private bool hasFailed;

    /// <summary>Raised when the room is for members only and the player is not a member.</summary>
    public event Action? AccessDenied;

    public override void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
    {
        base.Init(action, propId, avatarId, roomViewer);
        if (!DoorRequests.Instance.WasJustRefused(this.action.Name))
        {
            if (!RunningSeason.IsOver)
                Ask();
            return;
        }

        Refuse();
    }

    protected override async Task Perform()
    {
        StopWithAvatarActions();
        if (!hasAsked)
            Ask();
        while (response is null && !hasFailed && !Stopped)
            await App.Loop.EndOfFrame(RoomLifetime);
        if (Stopped)
            return;

        if (response is { Suceeded: true })
            await ChatRoomManager.Instance.JoinRoom(response, CancellationToken.None);
        else
            ActionRunner.OrNull()?.StayInRoom(propId);
    }

    private void Ask()
    {
        hasAsked = true;
        WaitForResponse().Detach("The room behind a prop could not be entered");
    }

    private async Task WaitForResponse()
    {
        try
        {
            while ((response = await DoorRequests.Instance.Ask(action.Name)).TooManyRequests)
            {
                await App.Loop.Seconds(SecondsBeforeRetry, RoomLifetime);
                if (Stopped)
                    return;
            }
        }
        catch
        {
            hasFailed = true;
            throw;
        }

        if (Stopped || !response.ProfileNotAllowed)
            return;

        Refuse();
        QuillfenPathEventHandler.Send(QuillfenPathConstants.PATH_VIP, nameof(QuillfenFeatureName.vip_club_popup));
    }

    /// <summary>The avatar may still have been on the way. Who has opened something else meanwhile is not interrupted in it.</summary>
    private void Refuse()
    {
        if (!Notices.Screens.Any())
            EventBus.Instance.Publish(new VIPGatingEvent(VIPGatingEventType.BECOME_VIP_TO_ENTER_CHATROOM));
        AccessDenied?.Invoke();
    }
}
