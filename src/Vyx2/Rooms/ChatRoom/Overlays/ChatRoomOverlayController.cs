using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Hud;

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
        if (feature.CausesDisconnect && !disconnected)
        {
            DisableChatroom(feature.RequresUISwitch);
            disconnected = true;
        }

        uiSwitched |= feature.RequresUISwitch;
        openedFeaturesCount++;
    }

    public void RemoveFeature()
    {
        if (openedFeaturesCount == 0 || --openedFeaturesCount > 0)
            return;

        EnableChatroom(uiSwitched);
        (disconnected, uiSwitched) = (false, false);
    }

    public void DisableChatroom(bool disableUI)
    {
        ChatroomDisconnector.DisableChatroom();
        if (disableUI)
            Managers.UIManager.CloseAll(keepPersistent: true);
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
