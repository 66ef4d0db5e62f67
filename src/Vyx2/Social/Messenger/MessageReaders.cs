using Vyx2.Account;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Checks who can receive messages. The game's own characters, guests and children without permission cannot.</summary>
internal static class MessageReaders
{
    public static async Task<bool> CanRead(Profile profile, CancellationToken token) =>
        await Services.MessengerService.GetConvesationPermissions(profile).TrySend(token) != ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT;

    /// <summary>Whether the user and the other player can write to each other. If not, tells him why or offers to register.</summary>
    public static async Task<bool> CanChatOrExplain(Profile partner, CancellationToken token)
    {
        var isWriter = Current.Login?.IsGuest == false && await DataModels.Get<UserStateModel>().IsUserRegistered(token);
        if (!isWriter)
        {
            ProfileMessages.OfferRegistration("VYX2_PREREGISTRATION_CHAT");
            return false;
        }

        if (await CanRead(partner, token))
            return true;

        ProfileMessages.Explain("VYX2_NO_MESSAGES_TITLE", "VYX2_NO_MESSAGES_{0}", partner.Name);
        return false;
    }
}
