/*
 * Keeps a frame of four lines around the element that the shared model holds. The model's event
 * switches the lines and this component on or off together. While something is selected, an update
 * compares the positions of camera and element with the remembered ones, and places the lines
 * again only if one of them differs.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Draws a frame of four lines around the selected piece of furniture. It follows the furniture and the camera.</summary>
public sealed class UGCSelection3dView : ZephraBehaviour
{
    private const float BeforeElement = 10f;
    private const float PixelsOfShortSide = 720f;

    private Vector3 cameraPosition;
    private Vector3 elementPosition;

    public Camera Camera { get; set; } = null!;

    public UGCSelection3dModel SelectionModel { get; set; } = null!;

    public SelectionLine LineTop { get; set; } = null!;

    public SelectionLine LineRight { get; set; } = null!;

    public SelectionLine LineBottom { get; set; } = null!;

    public SelectionLine LineLeft { get; set; } = null!;

    public void SetEnabled(bool isEnabled)
    {
        Enabled = isEnabled;
        foreach (var line in (ReadOnlySpan<SelectionLine>)[LineTop, LineRight, LineBottom, LineLeft])
            line.SceneObject.SetActive(isEnabled);
        // Placing reads the selected element without a null check, so enable only while the model
        // holds one.
        if (isEnabled)
            PlaceLines();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        SetEnabled(false);
        SelectionModel.SelectedElementUpdated += OnSelectedElementUpdated;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (SelectionModel.SelectedElement is not { } element)
            return;

        var (eye, place) = (Camera.Transform.Position, element.Transform.Position);
        if (eye == cameraPosition && place == elementPosition)
            return;

        (cameraPosition, elementPosition) = (eye, place);
        PlaceLines();
    }

    protected override void OnDestroyed()
    {
        // The model is shared, and would otherwise go on calling a destroyed view.
        SelectionModel.SelectedElementUpdated -= OnSelectedElementUpdated;
        base.OnDestroyed();
    }

    private void OnSelectedElementUpdated(UGCElement? element)
    {
        if (element is not null)
            elementPosition = element.Transform.Position;
        SetEnabled(element is not null);
    }

    private void PlaceLines()
    {
        var element = SelectionModel.SelectedElement!;
        // Depth of the element's centre along the view direction, less 10 units, so that the frame
        // lies nearer to the camera: a centre at depth 110 gives 100.
        var distance = Vector3.Dot(element.GetGlobalCenter() - Camera.Transform.Position, Camera.Transform.Forward) - BeforeElement;
        var outline = SelectionOutline.Of(element, Camera, distance);
        // The visible height at this depth, or the width if the aspect is below 1. At distance
        // 100, a field of view of 90 degrees and an aspect of 0.5, that is 200 * 0.5 = 100, and a
        // pixel is 100 / 720, about 0.14 units.
        var shortSide = 2f * distance * MathF.Tan(Camera.FieldOfView / 2f * Maths.DegreesToRadians) * MathF.Min(1f, Camera.Aspect);
        var pixel = shortSide / PixelsOfShortSide;
        LineTop.Place(outline.TopLeft, outline.TopRight, pixel);
        LineRight.Place(outline.BottomRight, outline.TopRight, pixel);
        LineBottom.Place(outline.BottomRight, outline.BottomLeft, pixel);
        LineLeft.Place(outline.TopLeft, outline.BottomLeft, pixel);
    }
}
