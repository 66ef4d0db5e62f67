using System.Runtime.Loader;

namespace Zephra.Core;

/// <summary>Finds the program's own types by what they derive from.</summary>
public static class TypeHelper
{
    /// <summary>The types of the engine and of all that is built on it, as far as it is loaded.</summary>
    public static IEnumerable<Type> GetAllTypes()
    {
        var engine = typeof(App).Assembly;
        return AssemblyLoadContext.GetLoadContext(engine)!.Assemblies
            .Where(assembly => assembly == engine || assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name))
            .SelectMany(assembly => assembly.GetTypes());
    }

    /// <summary>The concrete types that can stand for the base type, itself included.</summary>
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
