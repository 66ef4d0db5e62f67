/*
 * Extends the item panel with buttons to remove, flip and recolour, and reports their clicks as
 * events that carry the current item. SetupComponents wires the buttons, and ShowItem updates
 * their visibility for each item. A layout may lack any of the three, in which case its property
 * stays null.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The panel for an item in a creation. The item can be removed, flipped and recoloured there.</summary>
public class JokerPanelForUGCEditors : JokerPanelView
{
    public event Action<VYXItemRelation>? ClickedDeleteButton;

    public event Action<VYXItemRelation>? ClickedFlipButton;

    public event Action<VYXItemRelation>? ClickedRecolourButton;

    protected ButtonUI? RemoveButton { get; private set; }

    protected ButtonUI? FlipButton { get; private set; }

    protected ButtonUI? RecolourButton { get; private set; }

    protected override string ContentSnapshotName => "Padded Preview";

    protected override bool ShowVipBadge => false;

    protected override bool AsksBeforeBuying => true;

    public override void ShowItem(VYXItemRelation item)
    {
        // Has to come first, because it sets CurrentItem, which UpdateFlipButton reads.
        base.ShowItem(item);
        UpdateRemoveButton();
        UpdateFlipButton();
        // Both conditions must hold: a colourable item that the user may not adjust gets no
        // button.
        RecolourButton?.Visible = item.IsColorable() && item.CanBeAdjustedByUser();
    }

    protected virtual void UpdateRemoveButton() => RemoveButton?.SceneObject.SetActive(true);

    /// <summary>
    /// Music items are the only ones that cannot be flipped here.
    /// </summary>
    protected virtual void UpdateFlipButton() => FlipButton?.SceneObject.SetActive(CurrentItem is not MusicItemRelation);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The handlers read CurrentItem at the click and not at setup, so they need no rewiring
        // when the item changes.
        RemoveButton = SetupButton("Remove Button", () => ClickedDeleteButton?.Invoke(CurrentItem!));
        FlipButton = SetupButton("Flip Button", () => ClickedFlipButton?.Invoke(CurrentItem!));
        RecolourButton = SetupButton("Recolour", () => ClickedRecolourButton?.Invoke(CurrentItem!));
    }
}
