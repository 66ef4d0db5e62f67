using Engine.UI;
using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Raises an event when the player presses outside a panel.</summary>
public sealed class ClickOutsideListener : ZephraBehaviour
{
    private static readonly StaticState<ClickOutsideListener?> Last = new(() => null);

    private readonly List<RectTransform> targetRects = [];

    public event Action? ClickedOutside;

    /// <summary>The listener that was initialised last.</summary>
    public static ClickOutsideListener? LastClickOutsideListener => Last.Value.OrNull();

    /// <summary>Starts listening for presses outside the element to which this listener is attached.</summary>
    public void Initialize()
    {
        Last.Value = this;
        AddTarget(SceneObject.Get<UIBase>()!);
    }

    public void AddTarget(UIBase uiElement) => targetRects.Add(uiElement.GetRectTransform());

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!InputUtility.GetMouseButtonDown(0))
            return;

        var camera = SceneObjectCreator.GetExistingUICameraInScene();
        if (!targetRects.Exists(rect => rect.IsAlive() && ScreenPoint.IsInside(rect, App.Input.MousePosition, camera)))
            Receivers.Tell(ClickedOutside, receiver => receiver());
    }
}
