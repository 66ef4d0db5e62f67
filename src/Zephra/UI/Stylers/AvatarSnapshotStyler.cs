/*
 * Spreads one avatar style over the background, picture, foreground and spinner image of a
 * template, skipping parts that are not alive. Background and foreground go through Show, which
 * hands the data to the part's own styler, while the style data itself places the picture.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

public sealed class AvatarSnapshotStyler : BaseStyler<AvatarSnapshotStyleData>
{
    [Authored]
    private ImageStyler? Background { get; set; }

    [Authored]
    private RectTransform? Picture { get; set; }

    [Authored]
    private ImageStyler? Foreground { get; set; }

    [Authored]
    private ImageStyler? SpinnerImage { get; set; }

    protected override void ApplyStyleData(AvatarSnapshotStyleData data)
    {
        Show(Background, data.ShowBackground, data.GetBackgroundStyleData(), data.BackgroundPadding);
        Show(Foreground, data.ShowForeground, data.GetForegroundStyleData(), data.ForegroundPadding);
        if (Picture.IsAlive())
            data.PlacePicture(Picture);
        if (SpinnerImage.IsAlive())
            SpinnerImage.StyleData = data.GetSpinnerStyleData();
    }

    private static void Show(ImageStyler? part, bool isShown, ImageStyleData? data, Vector4 offsets)
    {
        if (!part.IsAlive())
            return;

        // Switching comes before the early return, so a hidden part keeps its old style and
        // offsets until a later style shows it.
        part.SceneObject.SetActive(isShown);
        if (!isShown)
            return;

        part.StyleData = data;
        part.RectTransform.SetOffsets(offsets);
    }
}
