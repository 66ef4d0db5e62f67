using Vyx2.Avatars;

namespace Vyx2.Shops;

/// <summary>Lets the player adjust a face part of the campaign. The changes are stored when he confirms them.</summary>
public sealed class CampaignWardrobeFaceAdjustmentsController : Component
{
    private FaceAdjustmentWindowV2? faceAdjustmentPopup;

    [Authored]
    private Transform ContentContainer { get; set; } = null!;

    public void OpenFaceAdjustmentsPopup(VYXItemRelation item)
    {
        faceAdjustmentPopup = Managers.UIManager.Open<FaceAdjustmentWindowV2>();
        faceAdjustmentPopup.Transform.SetParent(ContentContainer, keepWorldPlacement: false);
        faceAdjustmentPopup.ItemRelation = item;
        faceAdjustmentPopup.OnAdjustableItemChanged += _ => CampaignItemHelper.SaveAdjustableItemChangesToStorage(item);
    }

    public void Close()
    {
        faceAdjustmentPopup.OrNull()?.Close();
        faceAdjustmentPopup = null;
    }

    protected override void OnRemoved() => Close();
}
