using System.Numerics;

namespace Zephra.UI;

/// <summary>Creates the parts of a widget. They fill their parent and are not saved to layout files.</summary>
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

    /// <summary>Adds a spinner in the middle, hidden at first.</summary>
    public static SpinnerUI AddSpinner(this Transform parent)
    {
        var spinner = parent.AddElement<SpinnerUI>("Spinner");
        spinner.RectTransform.FitToParentWithRelativePadding(new Vector4(0.25f));
        spinner.SetStyle(Managers.StyleManager.GetStyleByLabel(SpinnerStyle));
        spinner.Visible = false;
        return spinner;
    }
}
