using Engine.UI;
using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Tells a panel that the player has pressed beside it.</summary>
public sealed class ClickOutsideListener : ZephraBehaviour
{
    private static readonly StaticState<ClickOutsideListener?> Last = new(() => null);

    private readonly List<RectTransform> targetRects = [];

    public event Action? ClickedOutside;

    /// <summary>The one that was initialised last.</summary>
    public static ClickOutsideListener? LastClickOutsideListener => Last.Value.OrNull();

    /// <summary>Begins with the element that the listener stands on.</summary>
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
