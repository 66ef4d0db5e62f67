using Vyx2.Account;
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows chat messages in a speech bubble above the speaker and in the chat feed.</summary>
public sealed class ChatFeedEventHandlerOverride : ChatFeedEventHandler
{
    private Task lastLine = Task.CompletedTask;

    private static ZephraChatFeedView? Feed => App.Scenes.Find<ZephraChatFeedView>();

    protected override void HandleAppendMessage(IChatFeedPayload? payload)
    {
        base.HandleAppendMessage(payload);
        var session = DataModels.Get<UserSession>();
        if (!session.IsLoggedIn() || payload is not ChatFeedMessagePayload line)
            return;

        var room = CurrentMultiplayerChatRoom.Value;
        room?.DisplaySpeechBubble(line.Message, line.Sender);
        if (Feed is null)
            return;

        lastLine = Append(line, room is not null, lastLine, session.CancellationToken);
        lastLine.Detach("Something was said that is not in the chat feed");
    }

    /// <summary>Adds a message to the feed. It waits for the previous one, because profiles load at different speeds.</summary>
    private static async Task Append(ChatFeedMessagePayload line, bool isInRoom, Task previousLine, CancellationToken token)
    {
        var speaker = GetSpeaker(line.Sender, token);
        await Task.WhenAny(previousLine);
        var message = new ChatFeedUserMessage(line.Message, await speaker, line.FilteringInfo);
        token.ThrowIfCancellationRequested();
        Feed?.AddMessage(message);
        if (message is { FilteringInfo: { FilteredParts.Length: > 0 } filtered, Profile: { } player } && player.Id == Current.Profile?.Id)
            (Feed as ChatFeedView)?.Explain(filtered, player);
        if (!isInRoom)
            App.Scenes.Find<MiniGameController>()?.ShowUsersChatMessage(message);
    }

    /// <summary>Returns the sender's profile. Returns null if it cannot be loaded, because the message is shown anyway.</summary>
    private static async Task<Profile?> GetSpeaker(string? profileId, CancellationToken token)
    {
        if (string.IsNullOrEmpty(profileId))
            return null;

        try
        {
            return await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, token);
        }
        catch (Exception) when (!token.IsCancellationRequested)
        {
            return null;
        }
    }
}
