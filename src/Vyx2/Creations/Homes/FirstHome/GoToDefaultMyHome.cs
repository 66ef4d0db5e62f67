using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Takes the player to somebody's home.</summary>
public static class GoToDefaultMyHome
{
    public static void Execute(string profileId) => Visit(profileId, CancellationToken.None).Detach("A home could not be visited");

    private static async Task Visit(string profileId, CancellationToken token)
    {
        if (MyHomeModeController.IsEditing && profileId == DataModels.Get<UserSession>().Profile?.Id)
        {
            // He is in that home already, so the only way to live in it is to stop furnishing.
            MyHomeModeController.Instance!.Cancel();
            return;
        }

        if (!await UnsavedWork.MayLeave())
            return;

        var rooms = ChatRoomManager.Instance;
        var number = rooms.BeginRequest();
        JoinChatRoomRequest? home;
        try
        {
            home = await FindHome(profileId, token);
        }
        catch (ServiceException)
        {
            SayThatItFailed();
            return;
        }

        if (home is null)
        {
            SayThatItIsClosed();
            return;
        }

        await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_myhome_2_OpenMyHome);
        if (rooms.Requests != number)
            return;

        // He may be in that home already, behind the wardrobe.
        var isRoomCovered = CurrentMultiplayerChatRoom.Value is { Enabled: false };
        var entry = await rooms.RequestRoom(home, token, forceConnect: isRoomCovered);
        if (entry.Refusal is { IsFinal: true })
            SayThatItIsClosed();
        else if (entry.Refusal is not null)
            SayThatItFailed();
    }

    /// <summary>Returns null if the player has no home or does not let this visitor in.</summary>
    /// <exception cref="ServiceException">The backend did not answer.</exception>
    private static async Task<JoinChatRoomRequest?> FindHome(string profileId, CancellationToken token) =>
        await new GetVYX2ProfileAttributesRequest(profileId).Send(token) is { HasMyHome: true, DefaultMyHome: { } id }
            ? await MyHomeManager.Instance.FindVisit(id, token)
            : null;

    private static void SayThatItFailed() => EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });

    /// <summary>Tells the visitor that the home is closed, without a reason: the owner may have blocked him, which he must not learn.</summary>
    private static void SayThatItIsClosed() =>
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Title = "VYX2_HOME_CLOSED_TITLE", Body = "VYX2_HOME_CLOSED" });
}
