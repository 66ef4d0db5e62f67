using System.Numerics;
using Newtonsoft.Json.Linq;
using Vyx2.Creations;
using Vyx2.Shops;

namespace Residents;

/// <summary>Puts things where the lists say. Places and sizes are pixels of a page that is 640 wide, counted from its upper left corner.</summary>
internal static class Stage
{
    private const float PageWidth = 640f;

    public static float Pixel => ArtBookPage.Size.X / PageWidth;

    public static ArtBookEditor Editor => ArtBookEditor.Instance!;

    public static async Task<UGCElement> Add(object thing) =>
        await ArtbookShopController.Instance!.CreateAndAddNewUGCElementFromModel(thing, default) ?? throw new InvalidOperationException($"{thing} does not fit.");

    public static void FitLongSide(UGCElement element, float size)
    {
        var own = element.GetLocalSize();
        if (own.X > own.Y)
            Editor.FitByWidth(element, size);
        else
            Editor.FitByHeight(element, size);
    }

    /// <summary>An avatar stands on its place, everything else has its middle there.</summary>
    public static void Place(UGCElement element, JObject thing)
    {
        var view = Editor.Manipulator.Camera.Transform;
        element.Transform.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(view.Forward, ((float?)thing["turn"] ?? 0f) * -MathF.PI / 180f) * element.Transform.Rotation);
        var target = view.Right * (((float)thing["at"]![0]! - PageWidth / 2f) * Pixel) + view.Up * ((PageWidth / 2f - (float)thing["at"]![1]!) * Pixel);
        var way = target - (element is AvatarElement ? element.Transform.Position : element.GetGlobalCenter());
        element.Transform.Position += way - view.Forward * Vector3.Dot(way, view.Forward);
    }
}
