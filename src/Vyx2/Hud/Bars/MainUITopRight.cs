using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The upper right corner of the main screen, with the button for the map.</summary>
public sealed class MainUITopRight : UILoadable
{
    private const string WorldMapButton = "be3a86c9-1732-4438-a28f-3701d8f370e9";

    private ButtonUI? mapButton;

    /// <summary>Hides the map button while a shop in the room shows its own buttons in this corner.</summary>
    public void MakeRoom(bool isTaken) => mapButton.OrNull()?.Visible = !isTaken;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_top_right";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        mapButton = this.OnClick(WorldMapButton, WorldMapPopup.Open);
    }
}
