using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Takes the player into the home in which somebody lives.</summary>
public static class GoToDefaultMyHome
{
    public static void Execute(string profileId) => Visit(profileId, CancellationToken.None).Detach("A home could not be visited");

    private static async Task Visit(string profileId, CancellationToken token)
    {
        if (!await UGCEditor.MayLeave())
            return;

        var owner = await Managers.ProfileManager.GetProfileFromCacheOrService(profileId, token);
        var attributes = await new GetVYX2ProfileAttributesRequest(profileId).TrySend(token);
        CurrentMyHomeProfile.Value = owner;
        if (attributes is not { HasMyHome: true } || await UgcManager.GetUgcInfo(attributes.DefaultMyHome!, token) is not { } home)
        {
            SayThatItIsClosed();
            return;
        }

        await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_myhome_2_OpenMyHome);
        var rooms = ChatRoomManager.Instance;
        var earlierRefusal = rooms.LastFailedResponse;
        await rooms.RequestRoom(MyHomeManager.Instance.CreateUgcJoinRequest(home), token);
        if (rooms.LastFailedResponse != earlierRefusal)
            SayThatItIsClosed();
    }

    /// <summary>Gives no reason, for that may be a block of which the player must not learn.</summary>
    private static void SayThatItIsClosed() =>
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Title = "VYX2_HOME_CLOSED_TITLE", Body = "VYX2_HOME_CLOSED" });
}
