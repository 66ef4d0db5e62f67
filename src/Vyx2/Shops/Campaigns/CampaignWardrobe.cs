/*
 * Connects the view model of a campaign to the screen's cells, price tags and editors, and to a
 * separately instantiated fitting room. OnCreated makes the room and OnViewModelSet binds each
 * property to a handler that reads the current state from the view model again. A change of gender
 * therefore just runs the handlers for texts, items and pets once more. Clicks on cells come back
 * through the callbacks given to PreviewItems and end in the room or in one of the two editors.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Avatars;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows the things of a campaign on the player's own avatar, beside their list and their price.</summary>
public sealed class CampaignWardrobe : ViewModelView<CampaignWardrobeViewModel>
{
    /// <summary>
    /// With 5 items the size fitter stays off; from 6 on it is enabled.
    /// </summary>
    private const int ItemsThatFit = 5;

    /// <summary>
    /// Created in OnCreated and owned by this view, which destroys it in Release.
    /// </summary>
    private CampaignFittingRoom room = null!;

    [Authored]
    private Template FittingRoom { get; set; } = null!;

    [Authored]
    private SceneObject VipPanel { get; set; } = null!;

    [Authored]
    private SceneObject NonVipPanel { get; set; } = null!;

    [Authored]
    private Button BuyButton { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Button ResetButton { get; set; } = null!;

    [Authored]
    private Toggle GirlGenderToggle { get; set; } = null!;

    [Authored]
    private Toggle BoyGenderToggle { get; set; } = null!;

    [Authored]
    private TemplateLocalize BottomInfoText { get; set; } = null!;

    [Authored]
    private TemplateLocalize BottomNonVipInfoText { get; set; } = null!;

    [Authored]
    private SizeFitter ContentSizeFitter { get; set; } = null!;

    [Authored]
    private SceneObject BothGenderTag { get; set; } = null!;

    [Authored]
    private TextGraphic PriceTag { get; set; } = null!;

    [Authored]
    private TextGraphic PreviousPriceTag { get; set; } = null!;

    [Authored]
    private SceneObject PriceSaleContainer { get; set; } = null!;

    [Authored]
    private SceneObject ResourceSaleContainer { get; set; } = null!;

    /// <summary>
    /// This and the two controllers below are looked up on the view's own scene object at each
    /// access.
    /// </summary>
    private CampaignWardrobePreviewItems PreviewItems => this.Get<CampaignWardrobePreviewItems>()!;

    private CampaignWardrobeColorPickerController ColorPicker => this.Get<CampaignWardrobeColorPickerController>()!;

    private CampaignWardrobeFaceAdjustmentsController FaceAdjustments => this.Get<CampaignWardrobeFaceAdjustmentsController>()!;

    protected override void OnCreated()
    {
        room = FittingRoom.Instantiate().Get<CampaignFittingRoom>()!;
        // Without the avatar there is nothing to try the items on, so the screen closes.
        room.AvatarPreview.LoadFailed += Close;
        CloseButton.Clicked.Add(Close);
        // Only sets a flag. The reset itself is the view model's command, which OnViewModelSet
        // binds to the same button.
        ResetButton.Clicked.Add(() => PreviewItems.ResetRenderers = true);
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // Comes before the bindings, whose handlers create renderers through PreviewItems.
        PreviewItems.SetModel(model);
        Bind(nameof(model.Gender)).To(OnGenderChanged);
        Bind(nameof(model.BoyCampaignItems)).To(SetupCampaignItems);
        Bind(nameof(model.GirlCampaignItems)).To(SetupCampaignItems);
        Bind(nameof(model.GirlPetsItemRelation)).To(OnPetChanged);
        Bind(nameof(model.BoyPetsItemRelation)).To(OnPetChanged);
        Bind(nameof(model.AvatarPreviewClicked)).To(room.Pets.WalkOutOrBackIn);
        Bind(nameof(model.IsVip)).To(OnVIPStatusChanged);
        Bind(nameof(model.HasBothGender)).To(UpdateInfoTexts);
        Bind(nameof(model.Package)).To(PackageChanged);
        Bind(nameof(model.ProcessingPurchase)).To(OnProcessingPurchaseChanged);
        Bind(ResetButton).To(model.ResetItemChangesCommand);
        Bind(BuyButton).To(model.BuyCommand);
        // One handler serves both toggles: on means girl and off means boy. This relies on the
        // girl toggle going off when the boy toggle goes on.
        GirlGenderToggle.Changed.Add(isGirl => model.Gender = isGirl ? AvatarContentConstants.GenderGirl : AvatarContentConstants.GenderBoy);
    }

    protected override void Release()
    {
        // The room may already be gone, for example when its scene was destroyed first.
        room.OrNull()?.SceneObject.Destroy();
        base.Release();
    }

    private void OnGenderChanged()
    {
        (ViewModel!.IsBoy ? BoyGenderToggle : GirlGenderToggle).IsOn = true;
        UpdateInfoTexts();
        SetupCampaignItems();
        OnPetChanged();
    }

    /// <summary>
    /// The case for both genders is tested first, so IsBoy counts only in a campaign for one
    /// gender. A campaign for both shows the same text in both places, even while the boy is
    /// selected.
    /// </summary>
    private void UpdateInfoTexts()
    {
        BothGenderTag.SetActive(ViewModel!.HasBothGender);
        (BottomInfoText.Key, BottomNonVipInfoText.Key) = ViewModel switch
        {
            { HasBothGender: true } => ("VYX2_BOTH_GENDER_INCLUDED", "VYX2_BOTH_GENDER_INCLUDED"),
            { IsBoy: true } => ("VYX2_CAMPAIGN_PREVIEW_DIAMOND_TEXT_BOY", "VYX2_CAMPAIGN_PREVIEW_VIP_TEXT_BOY"),
            _ => ("VYX2_CAMPAIGN_PREVIEW_DIAMOND_TEXT_GIRL", "VYX2_CAMPAIGN_PREVIEW_VIP_TEXT_GIRL"),
        };
    }

    private void OnVIPStatusChanged()
    {
        VipPanel.SetActive(ViewModel!.IsVip);
        NonVipPanel.SetActive(!ViewModel.IsVip);
    }

    private void OnProcessingPurchaseChanged()
    {
        // Keeps the player from switching the gender while a purchase is running.
        GirlGenderToggle.IsInteractable = BoyGenderToggle.IsInteractable = !ViewModel!.ProcessingPurchase;
        RefreshCommands();
    }

    private void PackageChanged()
    {
        // Without a package, a default sale stands in and the price is empty.
        var sale = ViewModel!.Package?.Sale ?? default;
        PreviewItems.CreateSharedRenderers();
        PriceTag.Text = ViewModel.Package?.Cost ?? "";
        PreviousPriceTag.Text = PlayMoney.Translate(sale.OriginalCost) ?? "";
        // The sale type is a set of flags, so one sale can show both containers.
        ResourceSaleContainer.SetActive(sale.SaleType.HasFlag(SaleType.ResourcesSale));
        PriceSaleContainer.SetActive(sale.SaleType.HasFlag(SaleType.PriceSale));
    }

    /// <summary>
    /// Several bindings lead here, but Show ignores a list that it already has.
    /// </summary>
    private void OnPetChanged() => room.Pets.Show(ViewModel!.PetsOfGender);

    private void SetupCampaignItems()
    {
        var items = ViewModel!.OfferedItems;
        // An open editor still points to an item of the old list, so it is closed before the cells
        // are replaced.
        CloseEditors();
        ContentSizeFitter.Enabled = items.Count > ItemsThatFit;
        room.Dress(ViewModel.ItemsOfGender);
        // Colour changes go from the cell straight to the pets, which are not part of the avatar.
        PreviewItems.CreateItemRenderers(items, OpenColorPicker, OpenFaceAdjustmentPopup, ToggleItem, room.Pets.Recolor);

        // An item for both genders exists as two copies, but the player's changes to it are stored only once. Store those of the copies shown now.
        foreach (var item in items)
            CampaignItemHelper.StoreAsItIs(item);
    }

    /// <summary>
    /// Avatar items follow isOn. A pet's cell ignores it and sends the whole group out or back, and
    /// other kinds of items change nothing in the room.
    /// </summary>
    private void ToggleItem(VYXItemRelation item, bool isOn)
    {
        if (item is VyxAvatarItemRelation worn)
            room.Toggle(worn, isOn);
        else if (item.Item.Tags.Any(tag => tag.LabelResourceIdentifier == VipConstants.PET_TAG))
            room.Pets.WalkOutOrBackIn();
    }

    /// <summary>
    /// Closes both editors first, because only one may be open at a time; the same holds for the
    /// face adjustments.
    /// </summary>
    private void OpenColorPicker(VYXItemRelation item)
    {
        CloseEditors();
        ColorPicker.OpenColorPicker(item);
    }

    private void OpenFaceAdjustmentPopup(VYXItemRelation item)
    {
        CloseEditors();
        FaceAdjustments.OpenFaceAdjustmentsPopup(item);
    }

    /// <summary>
    /// Can be called with no editor open: the controllers then have no item or popup to let go.
    /// </summary>
    private void CloseEditors()
    {
        ColorPicker.Close();
        FaceAdjustments.Close();
    }
}
