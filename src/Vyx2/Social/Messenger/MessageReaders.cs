using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Tells who reads messages. Residents, guests and children without permission read none.</summary>
internal static class MessageReaders
{
    public static async Task<bool> Include(Profile profile, CancellationToken token) =>
        await Services.MessengerService.GetConvesationPermissions(profile).TrySend(token) != ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT;

    /// <summary>Explains it to the player rather than to lead him into a chat in which he cannot write.</summary>
    public static async Task<bool> IncludeOrExplain(Profile profile, CancellationToken token)
    {
        var isReader = await Include(profile, token);
        token.ThrowIfCancellationRequested();
        if (!isReader)
            ProfileMessages.Explain("VYX2_NO_MESSAGES_TITLE", "VYX2_NO_MESSAGES_{0}", profile.Name);
        return isReader;
    }
}
