using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>
/// Takes the player offline when a feature that covers the room requires it, and brings him back when all such features have closed.
/// </summary>
public sealed class ChatRoomOverlayController : ZephraBehaviour
{
    private int openedFeaturesCount;
    private bool uiSwitched;
    private bool disconnected;

    public ChatroomDisconnector ChatroomDisconnector { get; set; } = null!;

    public PersistentUIController UiController { get; set; } = null!;

    public void AddFeature(IChatroomOverlayFeature feature)
    {
        // Counted first, because the calls below may close other features, which are subtracted.
        openedFeaturesCount++;
        if (feature.RequresUISwitch || (feature.CausesDisconnect && !disconnected))
            DisableChatroom(feature.RequresUISwitch);
        disconnected |= feature.CausesDisconnect;
        uiSwitched |= feature.RequresUISwitch;
    }

    public void RemoveFeature()
    {
        if (openedFeaturesCount == 0 || --openedFeaturesCount > 0)
            return;

        if (disconnected)
            EnableChatroom(uiSwitched);
        (disconnected, uiSwitched) = (false, false);
    }

    public void DisableChatroom(bool disableUI)
    {
        ChatroomDisconnector.DisableChatroom();
        if (!disableUI)
            return;

        // The feature that replaces the room is drawn behind the UI, so a full-screen popup would hide it.
        Managers.UIManager.CloseAll(keepPersistent: true);
        Managers.ViewManager.CloseAll<UgcBrowserView>(force: false);
        Managers.ViewManager.CloseAll<FriendsBrowserView>(force: false);
        Managers.ViewManager.CloseAll<ProfilePopup>(force: false);
        Managers.ViewManager.CloseAll<RewardCenterView>(force: false);
        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.Competitions);
    }

    public void EnableChatroom(bool refreshUI)
    {
        // Must come first. Otherwise it would also close the spinner that is shown while reconnecting.
        if (refreshUI)
        {
            Managers.UIManager.CloseAll(keepPersistent: true);
            UiController.Refresh();
        }

        ChatroomDisconnector.EnableChatroom();
    }

    protected override void OnAwake()
    {
        FeatureManager.Instance.GetAll<IChatroomOverlayFeature>().ForEach(AddFeature);
        this.Listen<FeatureEvent>(OnFeatureEvent);
    }

    /// <summary>
    /// Counts features that open and close. Ignored while a home is edited: the player is offline then anyway, and the editor keeps running.
    /// </summary>
    private void OnFeatureEvent(FeatureEvent e)
    {
        if (e.Feature is not IChatroomOverlayFeature feature || MyHomeModeController.IsEditing)
            return;

        if (e.Type == FeatureEventType.Opened)
            AddFeature(feature);
        else
            RemoveFeature();
    }
}
