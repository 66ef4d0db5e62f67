/*
 * Builds both sides of a row for a shared creation from parts of its layout. The base class then
 * picks a side for each message, hides the other and takes the row's height from the chosen one.
 * Both displayers must therefore be set here before the first message is rendered; with a missing
 * one, its messages would draw nothing and measure 0.
 */
using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The row of a message with a shared creation.</summary>
public sealed class MessengerUgcMessageInstanceItemRenderer : MessengerMessageInstanceItemRenderer
{
    public const string Layout = "messenger_ugc_base_item_renderer";

    private const string Time = "7cf21293-29ba-400e-aa35-f2ce509f2d36";
    private const string Left = "acf09181-5152-402a-aa74-9e74b1bc463b";
    private const string LeftFace = "dafbdd22-d8e6-4ff1-966b-924f82efd0d3";
    private const string LeftName = "667c881d-6893-44cc-8bd7-c03e270227f0";
    private const string LeftCard = "f4cdf015-1856-4b0a-93f2-6f7cc72c433a";
    private const string LeftCreation = "fe7b51ed-4f25-418a-a8b7-aff470593e58";
    private const string Right = "0618c84a-0291-4cfd-ac4b-4e98c38ffc2e";
    private const string RightFace = "ac0139fa-645a-4b8d-adf8-d8e837ea5e2b";
    private const string RightName = "a5695f90-7959-402f-a520-839c8d55ef1a";
    private const string RightCard = "aaaa0275-3adc-4eed-95ce-7e03a5503b6e";
    private const string RightCreation = "54a73ce2-6478-4dbf-a4a1-2dedf8cd7836";

    public override string GetResourceId() => Layout;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The base class writes the message's time into this text and hides it at each render.
        TimeStampText = Part<TextUI>(Time);
        // The author gets neither a member mark nor a profile button in this row, so membership is
        // shown through the name alone.
        LeftDisplayer = new MessengerUGCMessageDisplayer(
            Part<ContainerUI>(Left),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>(LeftFace), NameIn(LeftName, "messenger_ugc_base_left_user_name_vip")),
            Part<ImageUI>(LeftCard),
            Part<ContentSnapshotUI>(LeftCreation));
        RightDisplayer = new MessengerUGCMessageDisplayer(
            Part<ContainerUI>(Right),
            new MessengerUserDataDisplayer(
                Part<AvatarSnapshotUI>(RightFace), NameIn(RightName, "messenger_ugc_base_right_user_name_vip")),
            Part<ImageUI>(RightCard),
            Part<ContentSnapshotUI>(RightCreation));
    }
}
