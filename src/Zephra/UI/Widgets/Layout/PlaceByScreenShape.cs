using System.Numerics;

namespace Zephra.UI;

/// <summary>Gives a part of a template another place while the window is higher than wide.</summary>
public sealed class PlaceByScreenShape : Component
{
    private (Vector2 Position, Vector2 Size) wide;
    private Vector2 wideAnchor;
    private bool isHigh;

    public Vector2 HighPosition
    {
        get;
        set
        {
            field = value;
            if (isHigh)
                RectTransform.AnchoredPosition = value;
        }
    }

    /// <summary>The size while the window is higher than wide; null keeps the usual size.</summary>
    public Vector2? HighSize { get; set; }

    /// <summary>The anchor and pivot while the window is higher than wide; null keeps the usual ones. Only for parts with a single anchor point.</summary>
    public Vector2? HighAnchor { get; set; }

    protected override void OnCreated()
    {
        wide = (RectTransform.AnchoredPosition, RectTransform.SizeDelta);
        wideAnchor = RectTransform.AnchorMin;
    }

    protected override void OnEnabled()
    {
        // If code adds this component, its properties are not set yet at this point.
        if (HighPosition != Vector2.Zero || HighSize is not null)
            Place();
    }

    protected override void OnFrame() => Place();

    private void Place()
    {
        if (isHigh == App.Screen.Height > App.Screen.Width)
            return;

        isHigh = !isHigh;
        if (HighAnchor is { } highAnchor)
        {
            var anchor = isHigh ? highAnchor : wideAnchor;
            RectTransform.AnchorMin = anchor;
            RectTransform.AnchorMax = anchor;
            RectTransform.Pivot = anchor;
        }

        (RectTransform.AnchoredPosition, RectTransform.SizeDelta) = isHigh ? (HighPosition, HighSize ?? wide.Size) : wide;
    }
}
