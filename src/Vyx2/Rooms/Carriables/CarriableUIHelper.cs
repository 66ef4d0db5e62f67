using System.Globalization;
using Zephra.UI;

namespace Vyx2.Rooms;

public static class CarriableUIHelper
{
    public static void LoadCarriableIconForInteractionButton(string name, GameContentSnapshotUI icon, ImageUI? shadow)
    {
        var key = string.Format(CultureInfo.InvariantCulture, CarriableController.CarriablePreviewNameFormat, name);
        icon.Show(key);
        shadow?.Image.Load(key);
    }
}
