using System.Globalization;
using Vyx2.Shops;

namespace Vyx2.Rooms;

public static class CarriableUIHelper
{
    public static void LoadCarriableIconForInteractionButton(string name, VYX2GameContentSnapshotUI icon, IReadOnlyList<Color>? colors = null) =>
        icon.ShowColourableTexture(string.Format(CultureInfo.InvariantCulture, CarriableController.CarriablePreviewNameFormat, name), colors);
}
