using Zephra.Shops;

namespace Vyx2.Quests;

/// <summary>A conversation whose bubble also shows what the player gets.</summary>
public sealed class RewardConversationPopup : ConversationPopup
{
    private static readonly string[] Places = ["reward_1", "reward_2", "reward_3"];

    private readonly string? previewPath;

    private RewardConversationPopup(string conversationId, string? previewPath, string? overrideLayer)
        : base(conversationId, overrideLayer) => this.previewPath = previewPath;

    /// <summary>None where the same conversation is open without rewards.</summary>
    /// <param name="conversationId">The name of its file.</param>
    /// <param name="previewPath">The key of the picture.</param>
    /// <param name="overrideLayer">Empty for the layer that it names itself.</param>
    public static RewardConversationPopup? ShowConversation(string conversationId, string? previewPath, string? overrideLayer) =>
        GetCurrent() is { } open && open.ConversationId == conversationId
            ? open as RewardConversationPopup
            : Open(new RewardConversationPopup(conversationId, previewPath, overrideLayer));

    protected override void InnerLoad()
    {
        if (string.IsNullOrEmpty(previewPath))
            return;

        foreach (var place in Places)
            Bubble?.GetComponentByName<GameContentSnapshotUI>(place)?.Show(previewPath);
    }
}
