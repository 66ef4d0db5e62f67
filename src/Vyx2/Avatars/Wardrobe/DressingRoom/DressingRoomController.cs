namespace Vyx2.Avatars;

/// <summary>The scene in which the player dresses his avatar in what he owns.</summary>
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
        cancellationToken.ThrowIfCancellationRequested();
        var layout = Managers.UIManager.GetFirstInstanceOf(WardrobeLayout.Id)!;
        layout.GetComponentById("64f6ab11-1515-4de1-9312-46a8509f1cb5")!.Visible = DressingRoomLooks.Instance is not null;
        layout.GetComponentById("8767e9e6-7484-4f0b-8944-d70d47197b65")!.Visible = true;
    }

    protected override void SetupBeautyClinicSwitchController()
    {
        base.SetupBeautyClinicSwitchController();
        BeautyClinicSwitchController.BeautyClinicShopConfigName = new GenderSpecificBeautyClinicInDressingRoomConfigId().Execute();
        BeautyClinicSwitchController.AvatarBodyCustomizerShopConfigName = GetShopConfigId();
    }
}
