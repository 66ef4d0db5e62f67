using System.Globalization;
using Zephra.UI;

namespace Zephra.Shops;

public static class CountBadge
{
    /// <summary>Shows a number in a text on a badge. The badge is hidden while the number is zero.</summary>
    public static void ShowCount(this TextUI text, int count)
    {
        text.SetText(count.ToString(CultureInfo.CurrentCulture));
        text.RectTransform.Parent!.SceneObject.SetActive(count > 0);
    }
}
