using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The buttons of the <see cref="Phone"/>. They move, turn and scale together with it.</summary>
public sealed class LooksPhoneImage : UILoadable
{
    public const string LoadableId = "2922d4a0-2527-4e72-aa95-a8b34bcd725b";

    /// <summary>The number of layout units per unit in the world. With it the layout has the size of the phone's picture.</summary>
    private const float UnitsPerWorldUnit = 100f;

    [NotAuthored]
    public Transform? Phone { get; set; }

    /// <summary>The camera that shows the phone.</summary>
    [NotAuthored]
    public Camera? Viewer { get; set; }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (!IsLoaded() || !Phone.IsAlive() || !Viewer.IsAlive())
            return;

        var (middle, top) = (OnCanvas(Phone.Position), OnCanvas(Phone.Position + Phone.Up * Phone.WorldScale.Y));
        (RectTransform.AnchoredPosition, RectTransform.LocalRotation) = (middle, Phone.Rotation);
        RectTransform.LocalScale = new Vector3((top - middle).Length() / UnitsPerWorldUnit);
    }

    private Vector2 OnCanvas(Vector3 point)
    {
        var parent = (RectTransform)Transform.Parent!;
        ScreenPoint.TryToLocal(parent, ScreenPoint.FromWorld(point, Viewer), parent.GetInParents<Canvas>()?.RootCanvas.Camera, out var local);
        return local - parent.Area.Center;
    }
}
