using Vyx2.Account;
using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>Completes a quest when a phrase was said in the chat often enough without long pauses.</summary>
public sealed class MultiplayerChatTargetHandler : QuestTarget
{
    private double lastSaidAt;
    private int currentCount;
    private bool hasSaidItHimself;

    [Authored]
    private int PlayerTargetAmount { get; set; }

    [Authored]
    private string PhraseLocalizeKey { get; set; } = "";

    /// <summary>Longest pause in seconds between two messages. After a longer one, counting starts again.</summary>
    [Authored]
    private int TimerInSeconds { get; set; }

    /// <summary>Whether one of the messages must be from the player himself.</summary>
    [Authored]
    private bool OwnAvatarIncluded { get; set; } = true;

    /// <summary>Whether the phrase is a localisation key. If not, it is used as it is.</summary>
    [Authored]
    private bool ShouldTranslate { get; set; } = true;

    private string Phrase => (ShouldTranslate ? Managers.LocalizationManager.Translate(PhraseLocalizeKey) : PhraseLocalizeKey).ToLowerInvariant();

    protected override void OnEnabled() => Bus.BindToEvent<ChatFeedEvent>(OnChat);

    protected override void OnDisabled() => Bus.UnbindFromEvent<ChatFeedEvent>(OnChat);

    private void OnChat(ChatFeedEvent e)
    {
        if (e.Payload is not ChatFeedMessagePayload line || !line.Message.ToLowerInvariant().Contains(Phrase, StringComparison.Ordinal))
            return;

        if (App.Clock.Time - lastSaidAt > TimerInSeconds)
            (currentCount, hasSaidItHimself) = (0, false);
        lastSaidAt = App.Clock.Time;
        currentCount++;
        hasSaidItHimself |= line.Sender == Current.Profile?.Id;
        if (currentCount >= PlayerTargetAmount && (hasSaidItHimself || !OwnAvatarIncluded))
            CompleteQuest();
    }
}
