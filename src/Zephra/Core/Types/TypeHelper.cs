using System.Runtime.Loader;

namespace Zephra.Core;

/// <summary>Finds types of the program, for example by their base type.</summary>
public static class TypeHelper
{
    /// <summary>All types of the engine, and of loaded assemblies that use the engine.</summary>
    public static IEnumerable<Type> GetAllTypes()
    {
        var engine = typeof(App).Assembly;
        return AssemblyLoadContext.GetLoadContext(engine)!.Assemblies
            .Where(assembly => assembly == engine || assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name))
            .SelectMany(assembly => assembly.GetTypes());
    }

    /// <summary>All types that are not abstract and derive from or implement a type; the type itself can be among them.</summary>
    public static List<Type> GetAllDerivedTypes(Type baseType) => [.. GetAllTypes().Where(type => IsConcrete(type, baseType))];

    public static List<Type> GetAllDerivedTypesInOwnAssembly(Type baseType) =>
        [.. baseType.Assembly.GetTypes().Where(type => IsConcrete(type, baseType))];

    public static List<string> GetAllDerivedTypeNames(Type baseType) => Names(GetAllDerivedTypes(baseType));

    public static List<string> GetAllDerivedTypeNamesInOwnAssembly(Type baseType) => Names(GetAllDerivedTypesInOwnAssembly(baseType));

    public static List<Type> GetAllTypesWithAttribute(Type attributeType) =>
        [.. GetAllTypes().Where(type => type.IsDefined(attributeType, inherit: true))];

    private static bool IsConcrete(Type type, Type baseType) => !type.IsAbstract && baseType.IsAssignableFrom(type);

    private static List<string> Names(List<Type> types) => [.. types.Select(type => type.FullName!)];
}
