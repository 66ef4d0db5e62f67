namespace Zephra.UI;

/// <summary>Finds the classes that layout files name for lists: renderers, and factories that choose one for each model.</summary>
internal static class RendererClasses
{
    private static readonly Lazy<ILookup<string, Type>> ByName = new(() => TypeHelper.GetAllTypes().Where(IsRenderer).ToLookup(type => type.Name));

    /// <param name="name">The class name, with or without the namespace.</param>
    /// <returns>Null if no class has the name, or several have it.</returns>
    public static Type? Find(string? name)
    {
        if (name is null)
            return null;

        var found = ByName.Value[name[(name.LastIndexOfAny(['.', '+']) + 1)..]].Where(type => type.Name == name || type.FullName == name).ToList();
        if (found.Count > 1)
            Report.Error($"\"{name}\" may mean {string.Join(" or ", found.Select(type => type.FullName))}; write the full name.");
        return found is [var only] ? only : null;
    }

    private static bool IsRenderer(Type type) =>
        !type.IsAbstract && (type.IsAssignableTo(typeof(ItemListRendererBase)) || type.IsAssignableTo(typeof(IItemListFactoryRendererBase)));
}
