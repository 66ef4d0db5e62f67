using Vyx2.Hud;
using Vyx2.Shops;
using Vyx2.Startup;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Keeps at most one shop open over the room, and the player's avatar in sight beside it.</summary>
public sealed class ChatroomShopManager : ZephraBehaviour
{
    private const float BesideShop = 0.3f;
    private const float Centre = 0.5f;
    private const int FramesBeforeReturn = 5;

    private GenericShopController? currentShop;
    private string? currentShopName;

    protected override void OnAwake()
    {
        EventBus.Instance.BindToEvent<ChatroomShopManagerEvent>(HandleChatroomShopEvent);
        EventBus.Instance.BindToEvent<FeatureEvent>(HandleFeatureEvent);
        EventBus.Instance.BindToEvent<ProfileEvent>(HandleProfileEvent);
    }

    protected override void OnDestroyed()
    {
        currentShop?.Destroyed -= OnShopDestroyed;
        TakeCorner(false);
        EventBus.Instance.UnbindFromEvent<ChatroomShopManagerEvent>(HandleChatroomShopEvent);
        EventBus.Instance.UnbindFromEvent<FeatureEvent>(HandleFeatureEvent);
        EventBus.Instance.UnbindFromEvent<ProfileEvent>(HandleProfileEvent);
    }

    private static void SetHorizontalPositionOfAvatarOnScreen(float offsetX) =>
        EventBus.Instance.Publish(new CameraBehaviourEvent(CameraBehaviourEvent.EventType.ChangeTargetPositionOnScreen) { TargetPositionOnScreenX = offsetX });

    private static void TakeCorner(bool isTaken) => App.Scenes.Find<MainUITopRight>(includeInactive: true)?.MakeRoom(isTaken);

    private void HandleChatroomShopEvent(ChatroomShopManagerEvent e)
    {
        CloseCurrentShop();
        if (e.Type == ChatroomShopManagerEventType.OpenAnimationsShop)
            TryOpenShop("ChatroomAnimationShop");
        else if (e.Type == ChatroomShopManagerEventType.OpenCarriablesInventory)
            TryOpenShop(DataModels.Get<RemoteConfigData>().WalkingPetFeatureToggle ? "ChatroomCarriablesInventory" : "ChatroomCarriablesInventoryWithoutPet");
    }

    private void HandleFeatureEvent(FeatureEvent e) => CloseCurrentShop();

    private void HandleProfileEvent(ProfileEvent e)
    {
        if (e.Type is ProfileEventType.OPEN_PROFILE_WITH_PROFILE or ProfileEventType.OPEN_PROFILE_WITH_PROFILE_ID)
            CloseCurrentShop();
    }

    private void CloseCurrentShop() => currentShop.OrNull()?.SceneObject.Destroy();

    /// <summary>A shop keeps its name until the end of the frame in which it closes, so the button that opened it also closes it.</summary>
    private void TryOpenShop(string name)
    {
        if (name == currentShopName)
            return;

        currentShop = App.Resources.Load<SceneObject>("templates/" + name).Instantiate().Get<GenericShopController>()!;
        currentShopName = name;
        TakeCorner(true);
        currentShop.Destroyed += OnShopDestroyed;

        // Following anew puts the camera's target back on the avatar, so it comes first.
        EventBus.Instance.Publish(new CameraBehaviourEvent(CameraBehaviourEvent.EventType.SwitchToFollowAvatarCamera));
        SetHorizontalPositionOfAvatarOnScreen(BesideShop);
    }

    private void OnShopDestroyed(GenericShopController shop)
    {
        if (shop != currentShop)
            return;

        (currentShop, currentShopName) = (null, null);
        TakeCorner(false);
        ReturnCamera().Detach("The camera did not return");
    }

    private async Task ReturnCamera()
    {
        for (var frame = 0; frame < FramesBeforeReturn; frame++)
            await App.Loop.NextFrame(Lifetime);
        if (currentShop is null)
            SetHorizontalPositionOfAvatarOnScreen(Centre);
    }
}
