using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.MiniGames;
using Zephra.Account;
using Zephra.Creations;

namespace Vyx2.Rooms;

/// <summary>Takes a player who has signed in to his last room. If he is refused there, he joins the default room.</summary>
public sealed class RoomJoiner
{
    private readonly CancellationToken session = DataModels.Get<UserSession>().CancellationToken;

    public void Join() => Enter(JoinSavedRoom).Detach("A room could not be entered");

    /// <summary>Returns from an editor or a game to the player's last room. If he is refused there, he joins the default room.</summary>
    public async Task Return()
    {
        // The game's scene stays loaded until the room is ready. Without this call it would try to reconnect the player to the game.
        App.Scenes.Find<MiniGameController>()?.LetGo();
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN));
        await Enter(LastChatRoomRequest.Value is { } last ? () => ReturnTo(last) : JoinSavedRoom);
    }

    /// <summary>Joins a room that could not be entered; if that fails again, the default room.</summary>
    public Task TryAgain(JoinChatRoomRequest room) => Enter(() => ReturnTo(room), isRepeated: true);

    /// <summary>Joins the default room. If that fails too, shows a popup with which the player can try again.</summary>
    public async Task JoinDefaultRoom()
    {
        SplashScreenController.Instance.SetErrorText("");
        if (!await Try(ChatRoomManager.Instance.JoinDefaultRoom(CancellationToken.None)))
            await OfferToRepeat(JoinDefaultRoom);
    }

    public Task<RoomEntry> JoinRoom(string roomId) => ChatRoomManager.Instance.RequestRoom(roomId, CancellationToken.None, forceConnect: true);

    /// <param name="roomType">The id of the home, which is a creation.</param>
    public async Task<RoomEntry> JoinMyHome(string roomType)
    {
        var question = new GetUGCInfoRequest(roomType);
        if (await question.TrySend(session) is not { } home)
            return new RoomEntry(IsUnanswered: !question.IsAnswered);

        return await ChatRoomManager.Instance.RequestRoom(MyHomeManager.Instance.CreateUgcJoinRequest(home), CancellationToken.None, forceConnect: true);
    }

    /// <summary>Joins the last room again. A home may have been changed meanwhile, so its current details are loaded first.</summary>
    private static async Task<RoomEntry> ReturnTo(JoinChatRoomRequest last) => await ChatRoomManager.Instance.RequestRoom(
        await MyHomeManager.Instance.Renew(last, CancellationToken.None), CancellationToken.None, forceConnect: true);

    private static async Task<RoomEntry> Try(Task<RoomEntry> join)
    {
        try
        {
            return await join;
        }
        catch (ServiceException e)
        {
            Log.Warning($"A room was not joined: {e.Message}");
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "A room could not be entered");
        }

        return new RoomEntry();
    }

    /// <summary>
    /// Joins a room. If the player is refused there, joins the default room. If nobody has refused him, he can try the same room again; if that fails too,
    /// the default room is tried as well, so that a broken home cannot keep him out of the game.
    /// </summary>
    private async Task Enter(Func<Task<RoomEntry>> join, bool isRepeated = false)
    {
        SplashScreenController.Instance.SetErrorText("");
        var entry = await Try(join());
        if (entry)
            return;

        if (!entry.IsUnanswered)
            await JoinDefaultRoom();
        else if (!isRepeated || !await Try(ChatRoomManager.Instance.JoinDefaultRoom(CancellationToken.None)))
            await OfferToRepeat(() => Enter(join, isRepeated: true));
    }

    private async Task OfferToRepeat(Func<Task> attempt)
    {
        SplashScreenController.Instance.SetErrorText(Managers.LocalizationManager.Translate("ZEP_GENERIC_LOGIN_ERROR"));
        await JoinFailedPopup.Open(attempt, session);
    }

    private async Task<RoomEntry> JoinSavedRoom()
    {
        if (MyProfile.Instance.Attributes?.ChatRoomPositionData is not { RoomType: { Length: > 0 } roomType } saved)
            return new RoomEntry();

        switch (saved.LoadMode)
        {
            case LoadMode.UGC:
                return await JoinMyHome(roomType);
            case LoadMode.Asset:
                return await JoinRoom(WorldMapLoader.GetRoomIdOrDefault(roomType));
            default:
                Report.Error("[RoomJoiner]:: Invalid LoadMode");
                return new RoomEntry();
        }
    }
}
