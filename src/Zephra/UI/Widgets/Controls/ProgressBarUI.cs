/*
 * Builds a bar from a background image and a fill image that a mask cuts off at the current
 * progress. Generate creates the parts and must run before the other methods touch them.
 * SetProgress changes only the mask, while OnSetPropertiesFromData reads styles, size and paddings
 * from layout data and OnToData writes them back. The progress is runtime state and is not part of
 * that data.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A progress bar that fills from the left.</summary>
[UIBaseSetup(Element = TYPE_NAME, Owner = ZephraElement)]
public sealed class ProgressBarUI : UIBase
{
    public const string TYPE_NAME = "progressbar-component";
    public const string BACKGROUND_STYLE_KEY = "bg_style";
    public const string BACKGROUND_WIDTH_KEY = "bg_width";
    public const string BACKGROUND_HEIGHT_KEY = "bg_height";
    public const string FILL_STYLE_KEY = "fill_style";
    public const string FILL_FULL_WIDTH_KEY = "fill_width";
    public const string FILL_PADDING_LEFT_KEY = "fill_pad_left";
    public const string FILL_PADDING_BOTTOM_KEY = "fill_pad_bot";
    public const string FILL_PADDING_RIGHT_KEY = "fill_pad_right";
    public const string FILL_PADDING_TOP_KEY = "fill_pad_top";
    public const int DEFAULT_WIDTH = 300;
    public const int DEFAULT_HEIGHT = 50;
    public const int DEFAULT_PADDING = 5;

    private ImageUI backgroundImage = null!;
    private ImageUI foregroundImage = null!;
    /// <summary>
    /// The parent of foregroundImage, used as its mask; the fill amount decides how much of that
    /// image shows.
    /// </summary>
    private Image fill = null!;
    private float currentProgress;

    public override string GetTypeName() => TYPE_NAME;

    public override void Generate()
    {
        backgroundImage = Transform.AddElement<ImageUI>("background_image");
        var background = backgroundImage.RectTransform;
        // With both anchors at one point, SizeDelta is the size itself, which the data keys for
        // width and height rely on.
        background.AnchorMin = background.AnchorMax = Vector2Constants.Middle;
        background.SizeDelta = new Vector2(DEFAULT_WIDTH, DEFAULT_HEIGHT);

        fill = background.AddPart<Image>("fill_mask");
        fill.RectTransform.SetOffsets(new Vector4(DEFAULT_PADDING));
        fill.Type = ImageType.Filled;
        fill.FillMethod = FillMethod.Horizontal;
        fill.FillAmount = currentProgress;
        // The mask's own image stays invisible and only clips its child, so the fill image is
        // uncovered and not squeezed: at 0.25 its left quarter shows.
        fill.SceneObject.AddComponent<Mask>().ShowsImage = false;
        foregroundImage = fill.Transform.AddElement<ImageUI>("fill_image");
    }

    /// <param name="val">From 0 to 1.</param>
    public void SetProgress(float val)
    {
        // Stored as given, without clamping, and returned unchanged by GetCurrentRatio.
        currentProgress = val;
        fill.FillAmount = val;
    }

    public float GetCurrentRatio() => currentProgress;

    public ImageUI GetFillImage() => foregroundImage;

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        ReadStyle(backgroundImage, BACKGROUND_STYLE_KEY);
        ReadStyle(foregroundImage, FILL_STYLE_KEY);

        // Missing keys fall back to the current values: with only a width of 400 in the data, a
        // new bar becomes 400 by 50.
        var size = backgroundImage.RectTransform.SizeDelta;
        backgroundImage.RectTransform.SizeDelta = new Vector2(data.FloatOr(BACKGROUND_WIDTH_KEY, size.X), data.FloatOr(BACKGROUND_HEIGHT_KEY, size.Y));
        var (min, max) = (fill.RectTransform.OffsetMin, fill.RectTransform.OffsetMax);
        fill.RectTransform.OffsetMin = new Vector2(data.FloatOr(FILL_PADDING_LEFT_KEY, min.X), data.FloatOr(FILL_PADDING_BOTTOM_KEY, min.Y));
        // These are raw offsets, so a gap of 5 on the right is given as -5, with the same sign
        // that OnToData writes.
        fill.RectTransform.OffsetMax = new Vector2(data.FloatOr(FILL_PADDING_RIGHT_KEY, max.X), data.FloatOr(FILL_PADDING_TOP_KEY, max.Y));

        void ReadStyle(ImageUI image, string key)
        {
            // An image keeps the style it has if none is found for the key.
            if (Managers.StyleManager.GetStyle(data.GetString(key), this) is { } style)
                image.SetStyle(style);
        }
    }

    /// <summary>The right and top paddings are negative if the filling ends inside the background.</summary>
    protected override void OnToData(Dictionary<string, object?> data)
    {
        var (background, area) = (backgroundImage.RectTransform, fill.RectTransform);
        data.Add(BACKGROUND_STYLE_KEY, backgroundImage.Style?.Id ?? "");
        data.Add(FILL_STYLE_KEY, foregroundImage.Style?.Id ?? "");
        data.Add(BACKGROUND_WIDTH_KEY, background.SizeDelta.X);
        data.Add(BACKGROUND_HEIGHT_KEY, background.SizeDelta.Y);
        data.Add(FILL_FULL_WIDTH_KEY, area.Width);
        data.Add(FILL_PADDING_LEFT_KEY, area.OffsetMin.X);
        data.Add(FILL_PADDING_BOTTOM_KEY, area.OffsetMin.Y);
        data.Add(FILL_PADDING_RIGHT_KEY, area.OffsetMax.X);
        data.Add(FILL_PADDING_TOP_KEY, area.OffsetMax.Y);
    }
}
