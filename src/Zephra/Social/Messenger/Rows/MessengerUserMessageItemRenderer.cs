/*
 * Builds both sides of a row for a written message from parts of its layout. Each side joins an
 * author display to a text bubble, a bubble for a single emoji and a button that belongs to the
 * filtered words. The base class decides for each message which side is used, and passes on its
 * height and serialized text. SetupComponents only wires the parts; no message is read here.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class MessengerUserMessageItemRenderer : MessengerMessageInstanceItemRenderer
{
    public const string Layout = "messenger_chat_user_message_item_renderer";

    /// <summary>
    /// These ids have to match the parts in the layout named above. Left and right have separate
    /// sets, so a part added to one side needs its own id on the other.
    /// </summary>
    private const string Time = "61c9de59-2834-44ec-b8f3-99e7311d9437";
    private const string Left = "51328c81-b4a3-4eab-8638-26942856378f";
    private const string LeftFace = "0d5332d9-9ed8-4b7c-822c-dc75c04b1cd9";
    private const string LeftName = "0ad0c1ba-7726-4962-b567-53278d1e036f";
    private const string LeftMember = "aa321dff-7c63-4c47-b48f-c77a5f058eaa";
    private const string LeftAuthorButton = "8f5766d5-674b-41ac-9b32-768ef94355ab";
    private const string LeftWords = "99480b93-4249-4ebe-8375-039e319e696f";
    private const string LeftBubble = "d972efb4-4fb5-4713-bff1-682fb11f1f0f";
    private const string LeftEmoji = "bb64136f-5964-4754-a32b-fb4bc6979ccd";
    private const string LeftWhyFilteredButton = "18935ffe-19cf-4578-bd26-a0a873023177";
    private const string Right = "6a5ce0d6-e447-4549-bd1a-b6b03326a99a";
    private const string RightFace = "965cd630-a32d-4ff2-a7f4-948bd8e89b54";
    private const string RightName = "f9c6b51a-0036-41c8-a8f3-22f85a0776e6";
    private const string RightMember = "da1056ad-a1fc-4395-bb33-7e811d973e9c";
    private const string RightAuthorButton = "556243b2-40ba-464d-b422-049323571b5d";
    private const string RightWords = "bea6cc92-df33-4954-8e13-8c6d158bf1fc";
    private const string RightBubble = "96ae2d19-718e-4a93-bdc6-9ba0140d5e76";
    private const string RightEmoji = "303d9bab-7245-4e31-921c-32a6c588dfa7";
    private const string RightWhyFilteredButton = "0002e048-abdb-42f9-aee1-a330887808a8";

    public override string GetResourceId() => Layout;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        TimeStampText = Part<TextUI>(Time);
        // The order of the arguments matters: the text bubble and the emoji bubble have the same
        // type, so swapping them would still compile but show each message in the wrong one.
        LeftDisplayer = new MessengerUserMessageDisplayer(
            Part<ContainerUI>(Left),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>(LeftFace),
                NameIn(LeftName, "messenger_chat_left_user_name_vip"),
                Part<ImageUI>(LeftMember),
                Part<ButtonUI>(LeftAuthorButton)),
            Part<ContainerUI>(LeftWords),
            Part<TextBubbleUI>(LeftBubble),
            Part<TextBubbleUI>(LeftEmoji),
            Part<ButtonUI>(LeftWhyFilteredButton));
        // Shares no part with the left side, so the base class can hide one side without touching
        // the other. The name consists of two texts, the first found by id and the second by its
        // name in the layout.
        RightDisplayer = new MessengerUserMessageDisplayer(
            Part<ContainerUI>(Right),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>(RightFace),
                NameIn(RightName, "messenger_chat_right_user_name_vip"),
                Part<ImageUI>(RightMember),
                Part<ButtonUI>(RightAuthorButton)),
            Part<ContainerUI>(RightWords),
            Part<TextBubbleUI>(RightBubble),
            Part<TextBubbleUI>(RightEmoji),
            Part<ButtonUI>(RightWhyFilteredButton));
    }
}
