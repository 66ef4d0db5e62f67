using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The row of a creation that was shared.</summary>
public sealed class MessengerUgcMessageInstanceItemRenderer : MessengerMessageInstanceItemRenderer
{
    public const string Layout = "messenger_ugc_base_item_renderer";

    public override string GetResourceId() => Layout;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        TimeStampText = Part<TextUI>("7cf21293-29ba-400e-aa35-f2ce509f2d36");
        LeftDisplayer = new MessengerUGCMessageDisplayer(
            Part<ContainerUI>("acf09181-5152-402a-aa74-9e74b1bc463b"),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>("dafbdd22-d8e6-4ff1-966b-924f82efd0d3"), NameIn("667c881d-6893-44cc-8bd7-c03e270227f0", "messenger_ugc_base_left_user_name_vip")),
            Part<ImageUI>("f4cdf015-1856-4b0a-93f2-6f7cc72c433a"),
            Part<ContentSnapshotUI>("fe7b51ed-4f25-418a-a8b7-aff470593e58"));
        RightDisplayer = new MessengerUGCMessageDisplayer(
            Part<ContainerUI>("0618c84a-0291-4cfd-ac4b-4e98c38ffc2e"),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>("ac0139fa-645a-4b8d-adf8-d8e837ea5e2b"), NameIn("a5695f90-7959-402f-a520-839c8d55ef1a", "messenger_ugc_base_right_user_name_vip")),
            Part<ImageUI>("aaaa0275-3adc-4eed-95ce-7e03a5503b6e"),
            Part<ContentSnapshotUI>("54a73ce2-6478-4dbf-a4a1-2dedf8cd7836"));
    }
}
