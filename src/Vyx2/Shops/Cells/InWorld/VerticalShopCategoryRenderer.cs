using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>A tab in a strip at the side of an editor's shop.</summary>
public class VerticalShopCategoryRenderer : InWorldShopCategoryRenderer
{
    private static readonly StaticState<VerticalShopCategoryRenderer?> LastClicked = new(() => null);

    public static VerticalShopCategoryRenderer? LastClickedRenderer => LastClicked.Value.OrNull();

    public bool LoadItemsWhenClicked { get; set; } = true;

    protected override bool SwitchesBack => true;

    protected override string ButtonId => "95625186-e11a-4e74-a4ee-fbacdcbffa85";

    protected override string SelectedGraphicId => "14f7ae8b-0767-4055-bb11-3d86364cea3d";

    public override string GetResourceId() => "vertical_shop_category_renderer";

    /// <summary>The list may use the button for another tab next, which nobody has clicked yet.</summary>
    public override void Reset()
    {
        LoadItemsWhenClicked = true;
        if (LastClicked.Value == this)
            LastClicked.Value = null;
        base.Reset();
    }

    public void EnableSelectionGraphics(bool isEnabled) => GetComponentById(SelectedGraphicId)?.SceneObject.SetActive(isEnabled);

    protected virtual void DispatchClickEvent()
    {
    }

    protected override void Click()
    {
        LastClicked.Value = this;
        if (LoadItemsWhenClicked && Model is ShopCategoryModel category)
            category.ExecuteOnClick?.Invoke(category);
        DispatchClickEvent();
    }
}
