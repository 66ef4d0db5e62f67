using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Has what the player's avatar can do and hold.</summary>
public sealed class MainUIBottomLeft : UILoadable
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_bottom_left";
    }
}
