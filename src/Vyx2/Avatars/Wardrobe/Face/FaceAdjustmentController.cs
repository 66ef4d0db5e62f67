/*
 * Popup events of the wardrobe steer the one window that the base class manages. The ids below
 * tell the base class where to put it if a request brings no container. Closing the window and
 * finding no place for it publish the same event, so a listener need not tell the two cases apart.
 */
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Opens the face sliders when an item panel requests them, and closes them when any other popup opens.</summary>
public class FaceAdjustmentController : FaceAdjustmentControllerBase
{
    protected override void OnAwake() => this.Listen<WardrobePopupEvent>(OnPopup);

    protected override void OnUIClosed(UILoadable loadable)
    {
        base.OnUIClosed(loadable);
        AnnounceClosed();
    }

    protected override void OnNotOpened() => AnnounceClosed();

    protected override string GetLayoutLoadableId() => WardrobeLayout.Id;

    protected override string GetContainerInstanceId() => WardrobeLayout.PopupContainer;

    private static void AnnounceClosed() => EventBus.Instance.Publish(new WardrobePopupClosedEvent(WardrobePopupType.FacePartsAdjuster));

    private void OnPopup(WardrobePopupEvent e)
    {
        // A container that is no longer alive is treated like a missing one, and the window goes
        // to its usual place.
        if (e.Type != WardrobePopupType.FacePartsAdjuster)
            UIUtility.CloseUiLoadable(Window.OrNull());
        else if (e.Container.IsAlive())
            OpenFaceAdjustments(e.Container);
        else
            OpenFaceAdjustments();
    }
}
