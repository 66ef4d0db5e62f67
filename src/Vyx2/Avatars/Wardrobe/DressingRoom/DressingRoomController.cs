/*
 * Starting the scene runs the base class's start and then the initialization, whose override waits
 * for the base work before it sets the buttons of the wardrobe layout.
 */
namespace Vyx2.Avatars;

/// <summary>The scene in which the player dresses his avatar in items that he owns.</summary>
public sealed class DressingRoomController : AvatarCustomizationControllerBase
{
    protected override void OnStart()
    {
        base.OnStart();
        Initialize();
    }

    protected override async Task InitializeInner(CancellationToken cancellationToken)
    {
        await base.InitializeInner(cancellationToken);
        // Stops a cancelled start before the layout is looked up, because the lines below rely on
        // finding one.
        cancellationToken.ThrowIfCancellationRequested();
        var layout = Managers.UIManager.GetFirstInstanceOf(WardrobeLayout.Id)!;
        // Checked once per initialization: the button shows only if a DressingRoomLooks instance
        // exists by now.
        layout.Part(WardrobeLayout.CreateLooksButton).Visible = DressingRoomLooks.Instance is not null;
        layout.Part(WardrobeLayout.DoneButton).Visible = true;
    }

    protected override void SetupBeautyClinicSwitchController()
    {
        base.SetupBeautyClinicSwitchController();
        BeautyClinicSwitchController.BeautyClinicShopConfigName = new GenderSpecificBeautyClinicInDressingRoomConfigId().Execute();
        BeautyClinicSwitchController.AvatarBodyCustomizerShopConfigName = GetShopConfigId();
    }
}
