using System.Numerics;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Shops;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Opens shops beside the room, at most one at a time, and keeps the player's avatar visible beside the shop.</summary>
public sealed class ChatroomShopManager : ZephraBehaviour
{
    private const float Centre = 0.5f;
    private const int FramesBeforeReturn = 5;

    private static readonly Vector2 BesideShop = new(0.3f, Centre);

    /// <summary>Where the avatar appears on the screen in a portrait window. The shop is below it, and the cards are at both sides.</summary>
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

    /// <summary>
    /// Closes the shop when another screen opens, except beside a home that is being edited, because only this shop can close the editor.
    /// </summary>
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

    /// <summary>
    /// Opens a shop, unless it was the one that is open. Its name is kept until the end of the frame, so a second click on its button only closes it.
    /// </summary>
    private void TryOpenShop(string name)
    {
        if (name == currentShopName)
            return;

        MakeCurrent(App.Resources.Load<SceneObject>("templates/" + name).Instantiate().Get<GenericShopController>()!, name);

        // This event resets the camera's target to the avatar, so it must come before the next one moves the target.
        EventBus.Instance.Publish(new CameraBehaviourEvent(CameraBehaviourEvent.EventType.SwitchToFollowAvatarCamera));
        SetPositionOfAvatarOnScreen(App.Screen.Height > App.Screen.Width ? AboveShop : BesideShop);
    }

    /// <summary>Opens a shop that is a view. Its name is stored only when it has loaded, so that the player can try again after a failure.</summary>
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
            {
                view?.Close();
            }
            else if (view is null)
            {
                MyHomeModeController.Instance?.GiveUpFurnishing();
            }
            else
            {
                view.LayoutFailed += static () => MyHomeModeController.Instance?.GiveUpFurnishing();
                MakeCurrent(view.Get<GenericShopController>()!, name);
            }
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
