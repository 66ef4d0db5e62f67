using System.Numerics;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Keeps a UI element above a prop, regardless of the element's anchors.</summary>
public sealed class PropUI : ZephraBehaviour, IPropUser
{
    private RoomProp? prop;

    /// <summary>Offset from the prop in world units.</summary>
    public Vector3 Offset { get; set; }

    public void SetProp(RoomProp prop)
    {
        this.prop = prop;
        Place();
    }

    protected override void OnUpdate() => Place();

    private void Place()
    {
        if (!prop.IsAlive() || App.Stage.MainCamera is not { } camera || this.GetCanvas() is not { } canvas)
            return;

        var seen = camera.WorldToViewport(prop.Transform.Position + Offset).AsVector2();
        RectTransform.AnchoredPosition = (seen - RectTransform.AnchorMin) * canvas.RectTransform.Area.Size;
    }
}
