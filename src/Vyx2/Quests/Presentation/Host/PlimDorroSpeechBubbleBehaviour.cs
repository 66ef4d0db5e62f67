/*
 * Loads a bubble template, places an instance of it in a UI layer and moves it to this component's
 * position every frame. OnStarted begins the load; until LoadBubble is done, ShowBubble and
 * ShowExclamation only store their flags, which are applied to the new instance at the end.
 * UpdateVisibility enables the bubble only while both the chat room and this component are active.
 * A click on the bubble is passed to the room viewer as an interaction with the host.
 */
using Vyx2.Rooms;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Shows a speech bubble above the host. A click on it has the same effect as a click on him.</summary>
public sealed class PlimDorroSpeechBubbleBehaviour : Component
{
    private const string Address = "plimdorro_intro_speech_bubble";

    private PlimDorroSpeechBubbleWorldSpaceUIObject? uiObject;
    private PlimDorroSpeechBubbleAnimator? animatorInstance;
    private IAssetLoader<SceneObject>? animatorInstanceLoader;
    private ChatRoomController? room;
    private bool isExclamationShown;
    private bool isBubbleShown;

    public static bool IsChatRoomActive => CurrentMultiplayerChatRoom.Value is { IsActive: true };

    public PropInfo? PropInfo { get; set; }

    public void ShowBubble(bool show)
    {
        isBubbleShown = show;
        animatorInstance.OrNull()?.ShowBubble(show);
    }

    public void ShowExclamation(bool show)
    {
        isExclamationShown = show;
        animatorInstance.OrNull()?.ShowExclamation(show);
    }

    public bool IsExclamationShown() => isExclamationShown;

    protected override void OnStarted() => LoadBubble().Detach("The host has no speech bubble");

    protected override void OnEnabled()
    {
        // Remembered so that OnDisabled unsubscribes from this same room, even if another one is
        // current by then.
        room = CurrentMultiplayerChatRoom.Value;
        room?.ActiveStatusChanged += UpdateVisibility;
        UpdateVisibility();
    }

    protected override void OnDisabled()
    {
        uiObject?.SetEnabled(false);
        room?.ActiveStatusChanged -= UpdateVisibility;
    }

    protected override void OnLateFrame() => uiObject?.Follow(Transform.Position);

    protected override void OnRemoved()
    {
        animatorInstanceLoader?.Dispose();
        uiObject?.Destroy();
        uiObject = null;
    }

    private async Task LoadBubble()
    {
        var parent = Managers.UIManager.GetIgnoreSafeAreaLayer(UIConfig.IgnoreSafeAreaLayers.BehindBack)!;
        animatorInstanceLoader = Managers.AssetManager.LoadAssetAsync<SceneObject>(Address);
        // If the component was removed during the load, OnRemoved has already run, and an instance
        // created now would not be destroyed by it.
        if (await animatorInstanceLoader is not { } template || !this.IsAlive())
            return;

        // While one room follows another there can be no camera.
        await App.Loop.Until(static () => App.Stage.MainCamera is not null, Lifetime);

        animatorInstance = template.Instantiate(parent).Get<PlimDorroSpeechBubbleAnimator>()!;
        animatorInstance.Clicked += ClickHost;
        uiObject = new PlimDorroSpeechBubbleWorldSpaceUIObject(animatorInstance, parent.SceneObject, App.Stage.MainCamera);
        // The room's status may have changed during the load, when there was no bubble to update.
        UpdateVisibility();
        animatorInstance.ShowExclamation(isExclamationShown);
        animatorInstance.ShowBubble(isBubbleShown);
    }

    private void UpdateVisibility() => uiObject?.SetEnabled(IsChatRoomActive && IsActiveAndEnabled);

    private void ClickHost()
    {
        // Without a prop, a room object on it or a viewer, the click has no effect.
        if (PropInfo.OrNull()?.SceneObject.Get<RoomObject>() is { } host)
            RoomViewer.Instance?.TryInteractWithRoomObject(host);
    }
}
