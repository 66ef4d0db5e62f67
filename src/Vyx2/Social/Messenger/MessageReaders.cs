using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Checks who can receive messages. The game's own characters, guests and children without permission cannot.</summary>
internal static class MessageReaders
{
    private static readonly StaticState<int> Choices = new(() => 0);

    public static async Task<bool> CanRead(Profile profile, CancellationToken token) => CanRead(await AskAbout(profile, token));

    /// <summary>
    /// Whether a click on "Chat" leads to the messenger. If not, says what the player himself needs for it, or else why the other one gets no messages.
    /// Also false if he has chosen another partner meanwhile, whose chat must not make way for this one.
    /// </summary>
    public static async Task<bool> CanChatOrExplain(Profile partner, CancellationToken token)
    {
        var choice = ++Choices.Value;
        var permission = await AskAbout(partner, token);
        if (choice != Choices.Value)
            return false;

        // Nobody should register for somebody who never reads messages.
        var isInVain = permission is ChatPermissionStatus.RECEIVER_READS_NOTHING or ChatPermissionStatus.RECEIVER_HAS_LEFT;
        if (!isInVain && !await Zephra.Social.Messenger.MayEnter(token))
            return false;
        if (CanRead(permission))
            return true;

        ProfileMessages.Explain("VYX2_NO_MESSAGES_TITLE", permission switch
        {
            ChatPermissionStatus.RECEIVER_HAS_LEFT => "USER_DELETED",
            ChatPermissionStatus.RECEIVER_READS_NOTHING => "VYX2_NO_MESSAGES_{0}",
            _ => "VYX2_NO_MESSAGES_YET_{0}",
        }, partner.Name);
        return false;
    }

    /// <summary>
    /// Tells a player whose friend request has arrived if it has to wait, because the other one may not have friends yet. Those are who may not read
    /// messages either.
    /// </summary>
    public static async Task ExplainWait(Profile asked, CancellationToken token)
    {
        if (await AskAbout(asked, token) == ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT)
            ProfileMessages.Explain("VYX2_FRIENDSHIP_ASKED_HEADLINE", "VYX2_FRIENDSHIP_ASKED_WAITS_{0}", asked.Name);
    }

    private static Task<string?> AskAbout(Profile partner, CancellationToken token) => Services.MessengerService.GetConvesationPermissions(partner).TrySend(token);

    private static bool CanRead(string? permission) => permission
        is not (ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT or ChatPermissionStatus.RECEIVER_READS_NOTHING or ChatPermissionStatus.RECEIVER_HAS_LEFT);
}
