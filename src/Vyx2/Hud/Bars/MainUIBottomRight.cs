using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Leads to clothes and creations.</summary>
public sealed class MainUIBottomRight : UILoadable
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_bottom_right";
    }
}
