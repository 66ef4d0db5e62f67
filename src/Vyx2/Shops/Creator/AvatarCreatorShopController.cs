/*
 * Receives containers from the creator's screen through the setters and uses them when a cell is
 * clicked. The cell first stores its item as TargetItemRelation and then triggers the
 * UnownedItemRenderer button, which runs OpenJokerPanel. Containers must therefore be set before
 * the click, as a later change does not move an open panel.
 */
using Vyx2.UI;
using Zephra.Avatars;

namespace Vyx2.Shops;

/// <summary>Opens the item panel for the clicked item of the avatar creator's shop, in the container that the creator's screen provides.</summary>
public sealed class AvatarCreatorShopController : ButtonMappable
{
    private const string DefaultContainerId = "5d42837e-e27f-4f9f-8dfb-41791b0dd99b";

    private static readonly StaticState<AvatarCreatorShopController?> Current = new(() => null);

    private AvatarCreatorJokerPanel? jokerPanel;
    private Transform? jokerPanelContainer;
    private Transform? colorPickerContainer;
    private Transform? faceAdjustmentContainer;

    /// <summary>The instance that was created last.</summary>
    public static AvatarCreatorShopController? Instance => Current.Value.OrNull();

    public void SetJokerPanelTransform(Transform? container) => jokerPanelContainer = container;

    public void SetColorPickerContainer(Transform? container) => colorPickerContainer = container;

    public void SetFaceAdjustmentContainer(Transform? container) => faceAdjustmentContainer = container;

    protected override void OnAwake()
    {
        base.OnAwake();
        Current.Value = this;
        Map(ButtonType.UnownedItemRenderer, OpenJokerPanel);
        Map(ButtonType.Close, ClosePanel);
    }

    private void OpenJokerPanel()
    {
        // Without a target item, or for a skin item, nothing opens and a panel that is already
        // open stays as it was.
        if (Managers.GlobalValuesManager.Get<TargetItemRelation, VYXItemRelation>() is not { } item || item.HasTagId(ItemTags.Skin))
            return;

        jokerPanel = AvatarCreatorJokerPanel.Open(item, colorPickerContainer);
        jokerPanel.FaceAdjustmentContainer = faceAdjustmentContainer;
        // If no living container was set, the one with the default id is used, and it must be open
        // at that moment.
        jokerPanel.PlaceIn(jokerPanelContainer.OrNull() ?? Managers.UIManager.GetInstance(DefaultContainerId)!.Transform);
    }

    private void ClosePanel()
    {
        UIUtility.CloseUiLoadable(jokerPanel);
        jokerPanel = null;
    }
}
