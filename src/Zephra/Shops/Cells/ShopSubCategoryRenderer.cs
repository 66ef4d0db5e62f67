/*
 * Draws one subcategory as a button with a label and a mark for the selected state.
 * SetupComponents finds the parts by their ids and must run before RenderModel and CalculateSpace,
 * which use them without a null check. A click goes to the model's ExecuteOnClick; the mark
 * changes only when RenderModel runs again.
 */
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A subcategory's button in the bar below a shop's tabs. Its size depends on its label.</summary>
public sealed class ShopSubCategoryRenderer : ItemListRendererClickable
{
    private const string SubcategoryButton = "5d4e526e-c03d-497d-b4ac-29d198f8ee1d";
    private const string Label = "11d9e4ff-ef76-467e-bc7e-597e21582e68";
    private const string Selected = "55e48ec6-09e5-44f5-a3a5-41963c742380";

    private ImageUI selectedGraphic = null!;
    private TextBubbleUI textBubble = null!;

    public override string GetResourceId() => "shop_subtag_item_renderer";

    public Button? GetButton() => Button;

    public override void RenderModel()
    {
        if (Model is not ShopCategoryModel model)
            return;

        // With an empty text no key is set, so the label keeps what it showed before.
        if (!string.IsNullOrEmpty(model.Category.Text))
            textBubble.SetLocalizeKey(model.Category.Text);
        selectedGraphic.SceneObject.SetActive(model.Selected);
    }

    /// <summary>
    /// The panel gives the size across the bar and the label the size along it. In a horizontal
    /// bar, a label 80.7 wide gives a cell 80 wide, since the cast cuts off the fraction.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => isVertical
        ? new Vector2(panel.Width, (int)textBubble.GetHeight(panel.Width))
        : new Vector2((int)textBubble.GetWidth(panel.Height), panel.Height);

    protected override void SetupComponents()
    {
        Button = GetComponentById<ButtonUI>(SubcategoryButton)?.Button;
        textBubble = Part<TextBubbleUI>(Label);
        selectedGraphic = Part<ImageUI>(Selected);
        base.SetupComponents();
    }

    protected override void Click()
    {
        if (Model is ShopCategoryModel model)
            model.ExecuteOnClick?.Invoke(model);
        base.Click();
    }
}
