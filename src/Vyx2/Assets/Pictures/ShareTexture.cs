using Engine.Drawing;
using Zephra.UI;

namespace Vyx2.Assets;

public static class ShareTexture
{
    private const float SecondsToRead = 4f;

    /// <summary>Saves or shares a picture in the way of the player's system, and tells him whether that has worked.</summary>
    public static void Share(Texture? texture)
    {
        if (!texture.IsAlive())
        {
            Report.Error("You are trying to Share a null texture");
            return;
        }

        var now = App.Clock.UtcNow.ToLocalTime();
        var isKept = App.Platform.SharePicture(texture.EncodePng(), $"Your-Look-From-{now:yyyy-MM-dd_HH-mm-ss}.png");
        GenericNotificationPopup.Open(isKept ? "VYX2_PICTURE_KEPT" : "VYX2_PICTURE_NOT_KEPT", formatItems: null, SecondsToRead, closeOnClickOutside: true);
    }
}
