using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Completes a quest when enough players perform certain emotes at the same time, while its object is active.</summary>
public sealed class MultiplayerEmoteTargetHandler : QuestTarget
{
    /// <summary>
    /// Seconds to wait before the quest is completed. Its reward may start a level-up animation, which would replace an emote that others must still
    /// see.
    /// </summary>
    private const double SecondsForFriends = 1.5;

    private readonly HashSet<int> performers = [];

    [Authored]
    private int PlayerAmountGoal { get; set; }

    /// <summary>Whether the player himself must be one of them.</summary>
    [Authored]
    private bool OwnAvatarIncluded { get; set; }

    [Authored]
    private List<string> EmoteAnimationNames { get; set; } = [];

    protected override void OnCreated()
    {
        this.Listen<AvatarChangedEmoteEvent>(OnEmote);
        this.Listen<ChatRoomUserLeftEvent>(OnUserLeft);
    }

    private void OnUserLeft(ChatRoomUserLeftEvent e) => performers.Remove(e.AvatarId);

    private void OnEmote(AvatarChangedEmoteEvent e)
    {
        performers.Remove(e.AvatarId);
        if (e.Ended || !IsActiveAndEnabled || !EmoteAnimationNames.Contains(e.EmoteName))
            return;

        performers.Add(e.AvatarId);
        if (performers.Count >= PlayerAmountGoal && (!OwnAvatarIncluded || performers.Contains(CurrentMultiplayerChatRoom.Value?.GetMyAvatarId() ?? -1)))
            CompleteSoon().Detach("An emote did not complete its quest");
    }

    private async Task CompleteSoon()
    {
        await App.Loop.Seconds(SecondsForFriends, Lifetime);
        CompleteQuest();
    }
}
