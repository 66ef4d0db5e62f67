using Zephra.UI;

namespace Zephra.Social;

/// <summary>A large emoji without a bubble, for feeds whose factory chooses it.</summary>
public sealed class ChatFeedUserSingleEmojiRenderer : ChatFeedBaseRenderer
{
    private const float Gap = 18f;

    private MessengerUserDataDisplayer? author;

    public override string GetResourceId() => "chat_feed_user_single_emoji_renderer";

    public override float GetHeight(float maxWidth) => GetComponentById<ContainerUI>("6e95bf62-bac1-4a93-82c0-ec50634b213b")!.RectTransform.Height + Gap;

    public override void RenderModel()
    {
        if (Model is not ChatFeedUserSingleEmojiMessage line)
            return;

        author!.Show(line.Profile);
        GetComponentById<TextUI>("0a789850-3a25-4310-87ce-7b011d16caa2")?.SetText(line.Message);
    }

    public override void Reset()
    {
        author?.Release();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        author = new MessengerUserDataDisplayer(
            GetComponentById<AvatarSnapshotUI>("7b50b8b2-5de0-4eff-9fe7-84633717d58a")!,
            new PlayerName(GetComponentById<TextUI>("6e387a9f-07a5-461d-9866-993d0b0d54a7"), null),
            GetComponentById<ImageUI>("ab400ec3-8e57-4a27-a8e3-de39d6c9ab7d"),
            GetComponentById<ButtonUI>("d402df89-ff81-48ce-9074-30a8c0f2db21"));
    }
}
