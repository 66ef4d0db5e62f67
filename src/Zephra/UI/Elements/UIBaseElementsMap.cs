using System.Reflection;

namespace Zephra.UI;

/// <summary>Creates the elements that layout files name by their type.</summary>
public static class UIBaseElementsMap
{
    private const string TemplateFolder = "templates/UI/";

    /// <summary>Elements that are copied from a template, which is named like them without "UI".</summary>
    private static readonly HashSet<string> Instantiables = ["ItemGridUI"];

    private static readonly Lazy<Dictionary<string, Type>> Classes = new(FindClasses);

    public static IReadOnlyDictionary<string, Type> Map => Classes.Value;

    public static Type? Get(string? typeName) => Get(typeName, null);

    /// <summary>Creates an element on a new object below the parent; null if no class has the type's name.</summary>
    /// <param name="data">The element's object in the layout file; only its ids and names are read here.</param>
    public static UIBase? Create(string? typeName, Dictionary<string, object?>? data, Transform? parent)
    {
        if (typeName is not null && Instantiables.Contains(typeName))
            return Instantiate(typeName, data, parent);

        return Get(typeName, PlaceOf(data, parent)) is { } type ? Add(type, new SceneObject("", parent, rect: true), data) : null;
    }

    /// <summary>Creates an element on an existing object; null if no class has the type's name.</summary>
    public static UIBase? Create(string? typeName, SceneObject parent, Dictionary<string, object?>? data = null) =>
        Get(typeName, PlaceOf(data, parent.Transform)) is { } type ? Add(type, parent, data) : null;

    /// <summary>Creates an element of a given class on a new object below the parent.</summary>
    public static T Create<T>(Transform? parent, Dictionary<string, object?>? data = null)
        where T : UIBase => (T)Add(typeof(T), new SceneObject("", parent, rect: true), data);

    private static UIBase Instantiate(string typeName, Dictionary<string, object?>? data, Transform? parent)
    {
        var path = TemplateFolder + typeName.Replace("UI", "", StringComparison.Ordinal);
        var element = App.Resources.Load<Template>(path).Instantiate(parent).Get<UIBase>()
            ?? throw new DamagedContentException(path, "its root has no element of the UI.");
        return SetupUIElement(element, data);
    }

    private static UIBase Add(Type type, SceneObject sceneObject, Dictionary<string, object?>? data)
    {
        var element = (UIBase)sceneObject.AddComponent(type);
        return SetupUIElement(element, data);
    }

    private static UIBase SetupUIElement(UIBase element, Dictionary<string, object?>? data)
    {
        element.SceneObject.Layer = LayerTable.UI;
        if (data is not null)
            element.Setup(data);
        element.Generate();
        return element;
    }

    private static Type? Get(string? typeName, string? place)
    {
        if (typeName is not null && Map.TryGetValue(typeName, out var type))
            return type;

        Report.Error($"No UI element found for type '{typeName}'. Returning null.", place);
        return null;
    }

    /// <summary>Names an element and its layout file for log messages.</summary>
    private static string PlaceOf(Dictionary<string, object?>? data, Transform? parent) =>
        $"{parent?.SceneObject.GetInParents<UILoadable>(includeInactive: true)?.ResourceId}: \"{data.GetString(UIBase.NameKey)}\" [{data.GetString(UIBase.InstanceIdKey)}]";

    /// <summary>If a class of the game and one of the framework have the same name, the game's is used.</summary>
    private static Dictionary<string, Type> FindClasses()
    {
        var classes = new Dictionary<string, Type>();
        foreach (var type in TypeHelper.GetAllDerivedTypes(typeof(UIBase)))
        {
            if (type.GetCustomAttribute<UIBaseSetupAttribute>(inherit: false) is not { } setup)
                continue;

            if (setup.Owner == UIBase.ZephraElement)
                classes.TryAdd(setup.Element, type);
            else
                classes[setup.Element] = type;
        }

        return classes;
    }
}
