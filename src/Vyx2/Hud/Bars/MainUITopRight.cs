using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Leads out into the world.</summary>
public sealed class MainUITopRight : UILoadable
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_top_right";
    }
}
