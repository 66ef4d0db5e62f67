namespace Zephra.Lists;

/// <summary>The classes that layouts can name as the renderer of a list: renderers, and factories that choose one for each model.</summary>
internal static class RendererClasses
{
    private static readonly Lazy<Dictionary<string, Type>> ByName = new(() =>
    {
        var classes = new Dictionary<string, Type>();
        foreach (var type in TypeHelper.GetAllTypes().Where(IsRenderer))
        {
            classes[type.FullName!] = type;
            classes.TryAdd(type.Name, type);
        }

        return classes;
    });

    /// <param name="name">With or without the namespace.</param>
    public static Type? Find(string? name) => name is null ? null : ByName.Value.GetValueOrDefault(name);

    private static bool IsRenderer(Type type) =>
        !type.IsAbstract && (type.IsAssignableTo(typeof(ItemListRendererBase)) || type.IsAssignableTo(typeof(IItemListFactoryRendererBase)));
}
