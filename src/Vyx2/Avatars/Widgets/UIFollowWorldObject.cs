using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Vyx2.Avatars;

/// <summary>Keeps an element of the user interface above an object in the world.</summary>
public class UIFollowWorldObject : ZephraBehaviour
{
    private Transform? target;
    private Camera mainCamera = null!;
    private RectTransform canvas = null!;

    public void Initialize(Transform newTarget, Camera camera)
    {
        (target, mainCamera) = (newTarget, camera);
        canvas = SceneObject.GetInParents<Canvas>(includeInactive: true)!.RectTransform;
        RectTransform.AnchorMin = RectTransform.AnchorMax = Vector2.Zero;
    }

    /// <summary>Updates the position late in the frame, when the object and the camera have moved.</summary>
    protected override void OnLateUpdate()
    {
        if (!target.IsAlive() || !mainCamera.IsAlive())
            return;

        var place = mainCamera.WorldToViewport(target.Position);
        RectTransform.AnchoredPosition = new Vector2(place.X, place.Y) * canvas.Size;
    }
}
