using System.Numerics;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Makes room for the bar of subcategories above the grid, and gives it back while there are none.</summary>
public sealed class ShopControllerSubCategories(UIBase container, RectTransform gridParent)
{
    private readonly Vector2 cornerWithoutBar = gridParent.OffsetMax;

    public void SetEnabled(bool isEnabled)
    {
        container.SceneObject.SetActive(isEnabled);
        gridParent.OffsetMax = isEnabled ? cornerWithoutBar with { Y = MathF.Min(cornerWithoutBar.Y, container.RectTransform.OffsetMin.Y) } : cornerWithoutBar;
    }
}
