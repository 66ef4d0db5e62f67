using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>What the player can do with the thing that his avatar holds.</summary>
public sealed class CarriableActionMenuUI : UILoadable
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "carriable_action_menu_ui";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();

        // The avatar's hands are empty.
        GetComponentById<ContainerUI>("99103f70-20fd-4886-83d1-f8500d6ffe65")!.Visible = false;
    }
}
