using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Makes room for the bar of subcategories above the grid, and gives it back while there are none.</summary>
/// <remarks>The grid's parent must be stretched, with its pivot at the top and no height of its own.</remarks>
public sealed class ShopControllerSubCategories
{
    private readonly UIBase container;
    private readonly RectTransform grid;
    private readonly Vector2 gridPosition;
    private readonly Vector2 gridSize;
    private readonly Vector2 barPosition;

    public ShopControllerSubCategories(UIBase container, RectTransform gridParent)
    {
        (this.container, grid) = (container, gridParent);
        var bar = container.RectTransform;
        var lowerEdge = bar.AnchoredPosition.Y - bar.SizeDelta.Y;
        if (lowerEdge < grid.AnchoredPosition.Y)
        {
            grid.SizeDelta -= new Vector2(0f, bar.SizeDelta.Y);
            grid.AnchoredPosition = grid.AnchoredPosition with { Y = lowerEdge };
        }

        container.SceneObject.SetActive(true);
        (gridPosition, gridSize, barPosition) = (grid.AnchoredPosition, grid.SizeDelta, bar.AnchoredPosition);
    }

    public void SetEnabled(bool isEnabled)
    {
        container.SceneObject.SetActive(isEnabled);
        container.RectTransform.AnchoredPosition = barPosition;
        var barRoom = new Vector2(0f, isEnabled ? 0f : gridSize.Y);
        (grid.AnchoredPosition, grid.SizeDelta) = (gridPosition - barRoom, gridSize - barRoom);
    }
}
