using Vyx2.Shops;

namespace Vyx2.Quests;

/// <summary>A conversation whose speech bubble also shows a picture of the reward.</summary>
public sealed class RewardConversationPopup : ConversationPopup
{
    private static readonly string[] Places = ["reward_1", "reward_2", "reward_3"];

    private readonly string? previewPath;

    private RewardConversationPopup(string conversationId, string? previewPath, string? overrideLayer)
        : base(conversationId, overrideLayer) => this.previewPath = previewPath;

    /// <summary>Opens the conversation. Returns null if the same conversation is already open without a reward.</summary>
    /// <param name="conversationId">Name of the conversation's file.</param>
    /// <param name="previewPath">Asset key of the reward's picture.</param>
    /// <param name="overrideLayer">The UI layer. If null or empty, the layer set in the file is used.</param>
    public static RewardConversationPopup? ShowConversation(string conversationId, string? previewPath, string? overrideLayer) =>
        GetCurrent() is { } open && open.ConversationId == conversationId
            ? open as RewardConversationPopup
            : Open(new RewardConversationPopup(conversationId, previewPath, overrideLayer));

    protected override void InnerLoad()
    {
        if (string.IsNullOrEmpty(previewPath))
            return;

        foreach (var place in Places)
        {
            if (Bubble?.GetComponentByName<VYX2GameContentSnapshotUI>(place) is not { } picture)
                continue;

            picture.Visible = true;
            picture.ShowMainTexture(previewPath);
        }
    }
}
