using Vyx2.Rooms;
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

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>("be3a86c9-1732-4438-a28f-3701d8f370e9").LeadTo(HudFeature.WorldMap, WorldMapPopup.Open);
    }
}
