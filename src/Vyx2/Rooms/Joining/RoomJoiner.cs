using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.MiniGames;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Takes a player who has signed in to where he was last, or else to the default room.</summary>
public sealed class RoomJoiner
{
    private readonly CancellationToken session = DataModels.Get<UserSession>().CancellationToken;

    public void Join() => JoinFirstRoom().Detach("A room could not be entered");

    /// <summary>The way back from editors and games: to the room that the player came from, or else to the default room.</summary>
    public async Task Return()
    {
        // A stage stands until the room is there, and would take the player back as soon as it has a line.
        App.Scenes.Find<MiniGameController>()?.LetGo();
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN));
        if (LastChatRoomRequest.Value is not { } last)
            await JoinFirstRoom();
        else if (!await Succeeds(ReturnTo(last)))
            await JoinDefaultRoom();
    }

    /// <summary>Where even this fails, the player can try again.</summary>
    public async Task JoinDefaultRoom()
    {
        SplashScreenController.Instance.SetErrorText("");
        if (await Succeeds(ChatRoomManager.Instance.JoinDefaultRoom(CancellationToken.None)))
            return;

        SplashScreenController.Instance.SetErrorText(Managers.LocalizationManager.Translate("ZEP_GENERIC_LOGIN_ERROR"));
        await JoinFailedPopup.Open(session);
    }

    public Task<bool> JoinRoom(string roomId) => ChatRoomManager.Instance.RequestRoom(roomId, CancellationToken.None, forceConnect: true);

    /// <param name="roomType">The id of the creation that is the home.</param>
    public async Task<bool> JoinMyHome(string roomType)
    {
        if (await Services.UgcService!.GetUgcInfoAsync(roomType, session) is not { } home
            || await Managers.ProfileManager.GetProfileFromCacheOrService(home.Owner, session) is not { } owner)
            return false;

        CurrentMyHomeProfile.Value = owner;
        return await ChatRoomManager.Instance.RequestRoom(MyHomeManager.Instance.CreateUgcJoinRequest(home), CancellationToken.None, forceConnect: true);
    }

    /// <summary>A home may have been furnished anew since, and has another document then.</summary>
    private static async Task<bool> ReturnTo(JoinChatRoomRequest last)
    {
        if (last is { LoadMode: LoadMode.UGC, UgcInfo.Id: { } id } && await Services.UgcService!.GetUgcInfoAsync(id, CancellationToken.None) is { } home)
            last = MyHomeManager.Instance.CreateUgcJoinRequest(home);
        return await ChatRoomManager.Instance.RequestRoom(last, CancellationToken.None, forceConnect: true);
    }

    private static async Task<bool> Succeeds(Task<bool> join)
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

        return false;
    }

    private async Task JoinFirstRoom()
    {
        if (!await Succeeds(JoinSavedRoom()))
            await JoinDefaultRoom();
    }

    private async Task<bool> JoinSavedRoom()
    {
        if (MyProfile.Instance.Attributes?.ChatRoomPositionData is not { RoomType: { Length: > 0 } roomType } saved)
            return false;

        switch (saved.LoadMode)
        {
            case LoadMode.UGC:
                return await JoinMyHome(roomType);
            case LoadMode.Asset:
                return await JoinRoom(WorldMapLoader.GetRoomIdOrDefault(roomType));
            default:
                Report.Error("[RoomJoiner]:: Invalid LoadMode");
                return false;
        }
    }
}
