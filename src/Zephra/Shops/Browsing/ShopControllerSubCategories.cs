using System.Numerics;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Shows the bar of subcategories above the grid, and gives its space to the grid while there are no subcategories.</summary>
public sealed class ShopControllerSubCategories(UIBase container, RectTransform gridParent)
{
    private readonly Vector2 cornerWithoutBar = gridParent.OffsetMax;

    public void SetEnabled(bool isEnabled)
    {
        container.SceneObject.SetActive(isEnabled);
        gridParent.OffsetMax = isEnabled ? cornerWithoutBar with { Y = MathF.Min(cornerWithoutBar.Y, container.RectTransform.OffsetMin.Y) } : cornerWithoutBar;
    }
}
