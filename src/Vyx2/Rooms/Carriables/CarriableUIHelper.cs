/*
 * Loads the preview of an item into an icon and, if one is given, its shadow; the name "cup"
 * becomes the key "vyx2_carriable_cup_preview".
 */
using System.Globalization;
using Engine.Drawing;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

public static class CarriableUIHelper
{
    public static void LoadCarriableIconForInteractionButton(string name, VYX2GameContentSnapshotUI icon, ImageUI? shadow = null, IReadOnlyList<Color>? colors = null)
    {
        var key = string.Format(CultureInfo.InvariantCulture, CarriableController.CarriablePreviewNameFormat, name);
        icon.ShowColourableTexture(key, colors);
        if (shadow is null)
            return;

        // An existing material is kept, so repeated calls do not create another.
        shadow.Image.Material ??= new Material("VYX/ColourableTexture");
        shadow.Image.LoadBlind(key);
    }
}
