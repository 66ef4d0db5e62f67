using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Vyx2.Rooms;

/// <summary>Keeps a UI element above a point of the room. The element must be anchored at the lower left of the canvas.</summary>
public class WorldSpaceUiObject(SceneObject uiParent, Camera? worldCamera)
{
    private readonly RectTransform? canvasTransform = uiParent.GetInParents<Canvas>(includeInactive: true)?.RectTransform;
    private RectTransform? uiRect;

    public Component? UiElement
    {
        set => SetUiElement(value);
    }

    public Vector2 CanvasSize => canvasTransform.OrNull()?.Area.Size ?? Vector2.Zero;

    public void SetUiElement(Component? component) => uiRect = component.OrNull()?.Transform as RectTransform;

    public void SetWorldPosition(Vector3 worldPosition)
    {
        if (uiRect.IsAlive() && worldCamera is not { IsDestroyed: true })
            uiRect.AnchoredPosition = GetWorldPosition(worldPosition);
    }

    /// <summary>Converts a point of the world to canvas coordinates, measured from the lower-left corner.</summary>
    public Vector2 GetWorldPosition(Vector3 worldPosition)
    {
        if (worldCamera.IsAlive() && canvasTransform.IsAlive())
            return worldCamera.WorldToViewport(worldPosition).AsVector2() * canvasTransform.Area.Size;

        Report.Error(
            $"WorldSpaceUiObject.GetWorldPosition NullReferenceException: Cam: {!worldCamera.IsAlive()}, Canvas: {!canvasTransform.IsAlive()}");
        return Vector2.One;
    }

    public virtual void Destroy()
    {
        uiRect.OrNull()?.SceneObject.Destroy();
        uiRect = null;
    }
}
