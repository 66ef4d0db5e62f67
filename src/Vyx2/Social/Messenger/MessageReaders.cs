using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Checks who can receive messages. The game's own characters, guests and children without permission cannot.</summary>
internal static class MessageReaders
{
    public static async Task<bool> CanRead(Profile profile, CancellationToken token) => CanRead(await AskAbout(profile, token));

    /// <summary>
    /// Whether a click on "Chat" leads to the messenger. Explains first if the other player reads no messages, since nobody should register for that.
    /// </summary>
    public static async Task<bool> CanChatOrExplain(Profile partner, CancellationToken token)
    {
        var permission = await AskAbout(partner, token);
        if (CanRead(permission))
            return await Zephra.Social.Messenger.MayEnter(token);

        if (permission == ChatPermissionStatus.RECEIVER_HAS_LEFT)
            ProfileMessages.Explain("VYX2_NO_MESSAGES_TITLE", "USER_DELETED");
        else
            ProfileMessages.Explain("VYX2_NO_MESSAGES_TITLE", "VYX2_NO_MESSAGES_{0}", partner.Name);
        return false;
    }

    private static Task<string?> AskAbout(Profile partner, CancellationToken token) => Services.MessengerService.GetConvesationPermissions(partner).TrySend(token);

    private static bool CanRead(string? permission) => permission is not (ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT or ChatPermissionStatus.RECEIVER_HAS_LEFT);
}
