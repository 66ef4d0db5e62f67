using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>In the avatar creator, points the camera at the part of the avatar that the clicked category dresses.</summary>
public sealed class ClickCategoryRendererEventHandler : IEventHandler<ClickCategoryRendererEvent>
{
    public void Execute(ClickCategoryRendererEvent e)
    {
        if (AvatarCustomizerIdentifier.CurrentInstance?.Type != AvatarCustomizerType.AvatarCreator)
            return;

        AvatarPreviewFocusCameraHelper.CameraFocus(e.Model, avatarController: null);
        CloseJokerPanel.Dispatch();
    }
}
