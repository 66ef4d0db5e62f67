/*
 * Draws a tab in three steps: the base rendering, the lock, then the avatar count. The lock comes
 * before the check for a counter, so it is right even where no AvatarCounterController exists. A
 * click is only published as an event, which ArtbookShopController answers in OnClickedCategory.
 */
using Vyx2.Creations;
using Vyx2.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A tab of the art-book shop. The friends tab counts the avatars on the page; the shapes tab shows the level that unlocks it.</summary>
public sealed class ArtbookCategoryItemRenderer : VerticalShopCategoryRenderer
{
    private const string AvatarsImage = "a240718d-c37f-4ecc-8a0d-70988bec4f9d";
    private const string Count = "a78f58a0-fdda-42ec-a6c7-8f1f01d2ea6d";

    public override string GetResourceId() => "editor_shop_category_renderer";

    public override void RenderModel()
    {
        base.RenderModel();
        ShowLock();
        if (AvatarCounterController.Instance is not { } counter)
            return;

        var offersAvatars = Model is ShopCategoryModel { Category.Settings: FriendProviderSettings };
        Part(AvatarsImage).Visible = offersAvatars;
        if (offersAvatars)
            counter.SetCounterTextfield(Part<TextUI>(Count));
    }

    protected override void DispatchClickEvent() => ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.NormalCategoryClicked);

    private void ShowLock()
    {
        var gates = ServiceLocator.GetInstance<ILevelGatingController>();
        // Matches only a tab whose single tag is Shape; a tab with Shape and a second tag shows no
        // lock.
        var offersShapes = Model is ShopCategoryModel { Category.Settings: TagProviderSettings { TagIds: [ItemTags.Shape] } };
        Part("locked").Visible = offersShapes && !gates.ConditionsMet(LevelGatedFeature.Shapes);
        Part<TextUI>("unlocking-level").SetText($"{gates.GetLevel(LevelGatedFeature.Shapes)}");
    }
}
