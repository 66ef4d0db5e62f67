using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Keeps a room offline from the first feature that asks for it until the last one that covers it has closed.</summary>
public sealed class ChatRoomOverlayController : ZephraBehaviour
{
    private int openedFeaturesCount;
    private bool uiSwitched;
    private bool disconnected;

    public ChatroomDisconnector ChatroomDisconnector { get; set; } = null!;

    public PersistentUIController UiController { get; set; } = null!;

    public void AddFeature(IChatroomOverlayFeature feature)
    {
        // First, since what closes for it is counted as well.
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

        // What takes the place of the room lies behind the UI, so that a screen which fills the window would hide it.
        Managers.UIManager.CloseAll(keepPersistent: true);
        Managers.ViewManager.CloseAll<UgcBrowserView>(force: false);
        Managers.ViewManager.CloseAll<FriendsBrowserView>(force: false);
        Managers.ViewManager.CloseAll<ProfilePopup>(force: false);
        Managers.ViewManager.CloseAll<RewardCenterView>(force: false);
        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.Competitions);
    }

    public void EnableChatroom(bool refreshUI)
    {
        // First, or the spinner of the way back would be closed with them.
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

    /// <summary>A home that is being furnished is offline anyway, and its editor goes on below what covers it.</summary>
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
