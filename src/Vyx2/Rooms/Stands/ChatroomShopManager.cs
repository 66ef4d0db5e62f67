using System.Numerics;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Shops;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Keeps at most one shop open over the room, and the player's avatar in sight beside it.</summary>
public sealed class ChatroomShopManager : ZephraBehaviour
{
    private const float Centre = 0.5f;
    private const int FramesBeforeReturn = 5;

    private static readonly Vector2 BesideShop = new(0.3f, Centre);

    /// <summary>In a high window the shop lies below the room, and the avatar has its place between the cards at both sides.</summary>
    private static readonly Vector2 AboveShop = new(0.6f, 0.55f);

    private GenericShopController? currentShop;
    private string? currentShopName;
    private CancellationTokenSource? opening;

    protected override void OnAwake()
    {
        this.Listen<ChatroomShopManagerEvent>(HandleChatroomShopEvent);
        this.Listen<FeatureEvent>(HandleFeatureEvent);
        this.Listen<ProfileEvent>(HandleProfileEvent);
    }

    protected override void OnDestroyed()
    {
        opening?.Cancel();
        currentShop?.Destroyed -= OnShopDestroyed;
        TakeCorner(false);
    }

    private static void SetPositionOfAvatarOnScreen(Vector2 place) => EventBus.Instance.Publish(
        new CameraBehaviourEvent(CameraBehaviourEvent.EventType.ChangeTargetPositionOnScreen) { TargetPositionOnScreenX = place.X, TargetPositionOnScreenY = place.Y });

    private static void TakeCorner(bool isTaken) => App.Scenes.Find<MainUITopRight>(includeInactive: true)?.MakeRoom(isTaken);

    private void HandleChatroomShopEvent(ChatroomShopManagerEvent e)
    {
        CloseCurrentShop();
        if (e.Type == ChatroomShopManagerEventType.OpenAnimationsShop)
            TryOpenShop("ChatroomAnimationShop");
        else if (e.Type == ChatroomShopManagerEventType.OpenCarriablesInventory)
            TryOpenShop(DataModels.Get<RemoteConfigData>().WalkingPetFeatureToggle ? "ChatroomCarriablesInventory" : "ChatroomCarriablesInventoryWithoutPet");
        else if (e.Type == ChatroomShopManagerEventType.OpenMyHomeShop)
            TryOpenViewShop("vyx2_my_home_shop");
    }

    private void HandleFeatureEvent(FeatureEvent e) => GiveWay();

    private void HandleProfileEvent(ProfileEvent e)
    {
        if (e.Type is ProfileEventType.OPEN_PROFILE_WITH_PROFILE or ProfileEventType.OPEN_PROFILE_WITH_PROFILE_ID)
            GiveWay();
    }

    /// <summary>The shop beside a home has the only ways out of its editor.</summary>
    private void GiveWay()
    {
        if (!MyHomeModeController.IsEditing)
            CloseCurrentShop();
    }

    private void CloseCurrentShop()
    {
        opening?.Cancel();
        currentShop.OrNull()?.SceneObject.Destroy();
    }

    /// <summary>A shop keeps its name until the end of the frame in which it closes, so the button that opened it also closes it.</summary>
    private void TryOpenShop(string name)
    {
        if (name == currentShopName)
            return;

        MakeCurrent(App.Resources.Load<SceneObject>("templates/" + name).Instantiate().Get<GenericShopController>()!, name);

        // Following anew puts the camera's target back on the avatar, so it comes first.
        EventBus.Instance.Publish(new CameraBehaviourEvent(CameraBehaviourEvent.EventType.SwitchToFollowAvatarCamera));
        SetPositionOfAvatarOnScreen(App.Screen.Height > App.Screen.Width ? AboveShop : BesideShop);
    }

    /// <summary>The name counts only once the view is there, so that one which failed can be asked for again.</summary>
    private void TryOpenViewShop(string name)
    {
        if (name == currentShopName)
            return;

        opening = new CancellationTokenSource();
        Open(opening.Token).Detach($"ChatroomShopManager.TryOpenViewShop:: Failed to open shop '{name}'");

        async Task Open(CancellationToken token)
        {
            var view = await Managers.ViewManager.OpenTemplateAsync<ShopLayoutController>(name, nameof(UIConfig.FixedLayers.Back), token);
            if (token.IsCancellationRequested)
                view?.Close();
            else if (view is not null)
                MakeCurrent(view.Get<GenericShopController>()!, name);
        }
    }

    private void MakeCurrent(GenericShopController shop, string name)
    {
        (currentShop, currentShopName) = (shop, name);
        TakeCorner(true);
        shop.Destroyed += OnShopDestroyed;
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
            SetPositionOfAvatarOnScreen(new(Centre, Centre));
    }
}
