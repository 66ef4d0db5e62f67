using Zephra.UI;

namespace Zephra.Social;

public sealed class MessengerUserMessageItemRenderer : MessengerMessageInstanceItemRenderer
{
    public const string Layout = "messenger_chat_user_message_item_renderer";

    public override string GetResourceId() => Layout;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        TimeStampText = Part<TextUI>("61c9de59-2834-44ec-b8f3-99e7311d9437");
        LeftDisplayer = new MessengerUserMessageDisplayer(
            Part<ContainerUI>("51328c81-b4a3-4eab-8638-26942856378f"),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>("0d5332d9-9ed8-4b7c-822c-dc75c04b1cd9"),
                NameIn("0ad0c1ba-7726-4962-b567-53278d1e036f", "messenger_chat_left_user_name_vip"),
                Part<ImageUI>("aa321dff-7c63-4c47-b48f-c77a5f058eaa"),
                Part<ButtonUI>("8f5766d5-674b-41ac-9b32-768ef94355ab")),
            Part<ContainerUI>("99480b93-4249-4ebe-8375-039e319e696f"),
            Part<TextBubbleUI>("d972efb4-4fb5-4713-bff1-682fb11f1f0f"),
            Part<TextBubbleUI>("bb64136f-5964-4754-a32b-fb4bc6979ccd"),
            Part<ButtonUI>("18935ffe-19cf-4578-bd26-a0a873023177"));
        RightDisplayer = new MessengerUserMessageDisplayer(
            Part<ContainerUI>("6a5ce0d6-e447-4549-bd1a-b6b03326a99a"),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>("965cd630-a32d-4ff2-a7f4-948bd8e89b54"),
                NameIn("f9c6b51a-0036-41c8-a8f3-22f85a0776e6", "messenger_chat_right_user_name_vip"),
                Part<ImageUI>("da1056ad-a1fc-4395-bb33-7e811d973e9c"),
                Part<ButtonUI>("556243b2-40ba-464d-b422-049323571b5d")),
            Part<ContainerUI>("bea6cc92-df33-4954-8e13-8c6d158bf1fc"),
            Part<TextBubbleUI>("96ae2d19-718e-4a93-bdc6-9ba0140d5e76"),
            Part<TextBubbleUI>("303d9bab-7245-4e31-921c-32a6c588dfa7"),
            Part<ButtonUI>("0002e048-abdb-42f9-aee1-a330887808a8"));
    }
}
