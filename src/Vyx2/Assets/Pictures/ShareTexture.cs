using Engine.Drawing;

namespace Vyx2.Assets;

public static class ShareTexture
{
    /// <summary>Gives the player a picture to keep or to send on.</summary>
    public static void Share(Texture? texture)
    {
        if (!texture.IsAlive())
        {
            Report.Error("You are trying to Share a null texture");
            return;
        }

        var now = App.Clock.UtcNow.ToLocalTime();
        App.Platform.SharePicture(texture.EncodePng(), $"Your-Look-From-{now:yyyy-MM-dd_HH-mm-ss}.png");
    }
}
