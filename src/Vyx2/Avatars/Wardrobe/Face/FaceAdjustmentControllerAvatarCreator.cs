/*
 * Handles the face sliders as the wardrobe does, but looks for their usual place in another layout
 * and container.
 */
namespace Vyx2.Avatars;

public sealed class FaceAdjustmentControllerAvatarCreator : FaceAdjustmentController
{
    protected override string GetLayoutLoadableId() => "95eb9214-f0b2-423f-b894-64731b672b0d";

    protected override string GetContainerInstanceId() => "bdff2d7a-a651-46fe-b509-489f167bc7e3";
}
