/*
 * Turns a kind of bubble into one on the screen: the config names the template, the factory
 * creates it, and a SpeechBubble wraps the result with the same parent and camera as the builder's
 * own canvas.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Rooms;

public sealed class SpeechBubbleBuilder(ISpeechBubbleFactory speechBubbleFactory, SceneObject uiParent, Camera? mainCamera)
{
    private readonly WorldSpaceUiObject canvas = new(uiParent, mainCamera);

    public Vector2 CanvasSize => canvas.CanvasSize;

    /// <summary>Converts a point of the world to canvas coordinates, measured from the lower-left corner.</summary>
    public Vector2 GetPlaceOnCanvas(Vector3 worldPosition) => canvas.GetWorldPosition(worldPosition);

    public SpeechBubble Build(SpeechBubbleType type)
    {
        var element = (RectTransform)speechBubbleFactory.Create(SpeechBubbleConfig.Instance.SpeechBubbleAssets[type]).Transform;
        element.SetParent(uiParent.Transform, keepWorldPlacement: false);
        // The pivot is the middle of the lower edge, so a bubble that gets taller grows upwards.
        element.Pivot = new Vector2(0.5f, 0f);
        return new SpeechBubble(uiParent, mainCamera, element.SceneObject);
    }
}
