using Vyx2.Avatars;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Net;

namespace Vyx2.Account;

/// <summary>Loads the player's own attributes when he enters the game, and passes them on to everything that needs them.</summary>
public sealed class InitializeAttributesSequence
{
    private const double SecondsBetweenAttempts = 2;

    /// <summary>Signs the player out if the service knows of no avatar of his, because he could not play without one.</summary>
    /// <exception cref="ServiceException">The service has not answered.</exception>
    public async Task Run(CancellationToken token)
    {
        if (!await GetAttributes(token))
        {
            EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
            return;
        }

        var attributes = MyProfile.Instance.Attributes!;
        if (!attributes.HasGender)
            await HandleMissingGender(attributes, token);
        SetChatRoomUserData(attributes);
        InAppReviewMyHomeHandler.Instance.UpdateMyHomeStatusAfterLogin();
        EventBus.Instance.Publish(new ProfileAttributesEvent(ProfileAttributesEventType.LOADED));
    }

    private static async Task<bool> GetAttributes(CancellationToken token)
    {
        var request = new GetVYX2ProfileAttributesRequest(Current.Profile?.Id);
        if (await TryGetAttributes(request, token))
            return true;

        await App.Loop.Seconds(SecondsBetweenAttempts, token);
        return await TryGetAttributes(request, token);
    }

    private static async Task<bool> TryGetAttributes(GetVYX2ProfileAttributesRequest request, CancellationToken token)
    {
        var attributes = await request.Send(token);
        if (!request.Completed || string.IsNullOrEmpty(attributes?.AvatarId))
            return false;

        MyProfile.Instance.SetUserData(attributes);
        return true;
    }

    /// <summary>Takes the gender from the avatar. The attributes of players who joined long ago do not contain it.</summary>
    private static async Task HandleMissingGender(VYX2ProfileAttributes attributes, CancellationToken token)
    {
        var avatar = await Retry.UntilAnswered(() => AvatarModelHelper.LoadModelFromAvatarId(attributes.AvatarId!, token), token);
        attributes.SetGender(avatar.Gender);
        MyProfile.Instance.SaveProfileAttributes();
    }

    private static void SetChatRoomUserData(VYX2ProfileAttributes attributes)
    {
        if (attributes.ChatRoomPositionData is { } place)
            DataModels.Get<ChatRoomUserData>().ChatRoomPositionData = place;
    }
}
