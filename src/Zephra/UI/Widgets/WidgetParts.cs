using System.Numerics;

namespace Zephra.UI;

/// <summary>Makes what a widget consists of. Such parts fill their parent and never get into a written layout.</summary>
internal static class WidgetParts
{
    private const string SpinnerStyle = "spinner";

    public static T AddPart<T>(this Transform parent, string name)
        where T : Component, new()
    {
        var part = new SceneObject(name, parent, rect: true);
        ((RectTransform)part.Transform).FitToParent();
        return part.AddComponent<T>();
    }

    public static T AddElement<T>(this Transform parent, string name)
        where T : UIBase
    {
        var element = UIBaseElementsMap.Create<T>(parent);
        element.SceneObject.Name = name;
        element.FromLayout = false;
        element.RectTransform.FitToParent();
        return element;
    }

    /// <summary>A spinner in the middle that waits until it is wanted.</summary>
    public static SpinnerUI AddSpinner(this Transform parent)
    {
        var spinner = parent.AddElement<SpinnerUI>("Spinner");
        spinner.RectTransform.FitToParentWithRelativePadding(new Vector4(0.25f));
        spinner.SetStyle(Managers.StyleManager.GetStyleByLabel(SpinnerStyle));
        spinner.Visible = false;
        return spinner;
    }
}
