using Vyx2.Account;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Checks who can receive messages. The game's own characters, guests and children without permission cannot.</summary>
internal static class MessageReaders
{
    public static async Task<bool> Include(Profile profile, CancellationToken token) =>
        await Services.MessengerService.GetConvesationPermissions(profile).TrySend(token) != ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT;

    /// <summary>Whether the user and the other player can write to each other. If not, tells him why or offers to register.</summary>
    public static async Task<bool> Admit(Profile partner, CancellationToken token)
    {
        var isWriter = Current.Login?.IsGuest == false && await DataModels.Get<UserStateModel>().IsUserRegistered(token);
        if (isWriter)
            return await IncludeOrExplain(partner, token);

        ProfileMessages.OfferRegistration("VYX2_PREREGISTRATION_CHAT");
        return false;
    }

    /// <summary>Whether the other player can receive messages. If not, tells the user so instead of opening a useless chat.</summary>
    private static async Task<bool> IncludeOrExplain(Profile profile, CancellationToken token)
    {
        var isReader = await Include(profile, token);
        if (!isReader)
            ProfileMessages.Explain("VYX2_NO_MESSAGES_TITLE", "VYX2_NO_MESSAGES_{0}", profile.Name);
        return isReader;
    }
}
