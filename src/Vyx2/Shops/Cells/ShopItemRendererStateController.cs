/*
 * Adds take-off buttons to the used and selected borders of a cell and decides when they show.
 * UpdateState lets the base class draw the state, then shows a button only if the item is in use
 * and none of its types is on the unremovable list. A click on either button runs Unequip, which
 * takes the item off the avatar and then tells the owner through UnequipButtonClicked. OnDestroy
 * must run to detach the click handlers.
 */
using Engine.UI;
using Vyx2.Avatars;
using Zephra.Avatars;
using Zephra.UI;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Shops;

/// <summary>Shows the state of a cell whose item can be worn, and handles the buttons that take the item off.</summary>
public sealed class ShopItemRendererStateController : ItemRendererStateControllerBase
{
    private static readonly string[] TypesWithoutJokerPanel = [TypeJaw];

    private readonly Button? unequipButtonIsUsing;
    private readonly Button? unequipButtonSelected;
    /// <summary>
    /// This list belongs to the instance, so types added through AddExtraUnremovableItemType affect
    /// this cell's controller and not those of other cells.
    /// </summary>
    private readonly List<string> unremovableItemTypes =
    [
        TypeHair, TypeEyes, TypeBrows, TypeNose, TypeMouth, TypeJaw, AvatarPropertySkinColor,
        AvatarPropertyEyesAngle, AvatarPropertyEyesSize, AvatarPropertyEyesSpacing, AvatarPropertyNoseSize, AvatarPropertyMouthSize,
    ];

    public ShopItemRendererStateController(Transform content, SceneObject borderSelected, SceneObject borderIsUsing, Button? unequipIsUsing, Button? unequipSelected)
        : base(content, borderSelected, borderIsUsing)
    {
        (unequipButtonIsUsing, unequipButtonSelected) = (unequipIsUsing, unequipSelected);
        unequipIsUsing?.Clicked.Add(Unequip);
        unequipSelected?.Clicked.Add(Unequip);
        EnableUnequipButtons(false);
    }

    /// <summary>For cells that are built from a layout.</summary>
    public ShopItemRendererStateController(UIBase? content, UIBase? borderSelected, UIBase? borderIsUsing, ButtonUI? unequipIsUsing, ButtonUI? unequipSelected)
        : this(content!.Transform, borderSelected!.SceneObject, borderIsUsing!.SceneObject, unequipIsUsing?.Button, unequipSelected?.Button)
    {
    }

    public Action? UnequipButtonClicked { get; set; }

    private IVyxAvatarItemModel? AvatarItem => UsableItem as IVyxAvatarItemModel;

    public void AddExtraUnremovableItemType(string type) => unremovableItemTypes.Add(type);

    /// <summary>
    /// One matching type is enough to block removal. An item that is no avatar item gives null,
    /// which counts as removable, but Unequip then ignores it.
    /// </summary>
    public bool AvatarItemCanBeUnequipped() => AvatarItem?.HasAnyType(unremovableItemTypes) != true;

    /// <summary>Whether the item panel can show the item. It can show every item that the player does not own, because he buys it there.</summary>
    public bool AvatarItemHasJokerPanel() => AvatarItem is { } item && (string.IsNullOrEmpty(item.InventoryId) || !item.HasAnyType(TypesWithoutJokerPanel));

    public override void UpdateState()
    {
        // Deselecting comes before the base update so that the borders are drawn from the new
        // state. An owned jaw in use, for example, has no panel and is deselected here.
        if (IsUsing && !AvatarItemHasJokerPanel())
            UsableItem.Deselect();
        base.UpdateState();
        EnableUnequipButtons(IsUsing && AvatarItemCanBeUnequipped());
    }

    public override void ResetUI()
    {
        EnableUnequipButtons(false);
        base.ResetUI();
    }

    public override void OnDestroy()
    {
        unequipButtonIsUsing?.Clicked.Remove(Unequip);
        unequipButtonSelected?.Clicked.Remove(Unequip);
        UnequipButtonClicked = null;
        base.OnDestroy();
    }

    private void EnableUnequipButtons(bool isEnabled)
    {
        // At most one button shows: with isEnabled true, a selected cell shows the second button
        // and an unselected one the first.
        unequipButtonIsUsing.OrNull()?.SceneObject.SetActive(isEnabled && !Selected);
        unequipButtonSelected.OrNull()?.SceneObject.SetActive(isEnabled && Selected);
    }

    private void Unequip()
    {
        if (UsableItem is not VyxAvatarItemRelation item)
            return;

        CloseJokerPanel.Dispatch();
        Managers.GlobalValuesManager.Set<TargetItemRelation>(item);
        RemoveAvatarItemModelFromAvatar.Remove(item);
        item.Deselect();
        // The callback comes last, so the owner sees the item already removed and deselected.
        UnequipButtonClicked?.Invoke();
    }
}
