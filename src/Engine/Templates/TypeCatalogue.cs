using System.Reflection;
using System.Runtime.Loader;

namespace Engine;

/// <summary>Finds the types that files refer to by a short class name: components, configuration assets and plain data.</summary>
public static class TypeCatalogue
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<Assembly> Scanned = [];
    private static readonly Dictionary<string, List<Type>> ByName = [];
    private static volatile bool hasNewAssemblies;

    // A name that is unique now may become ambiguous when another assembly is loaded.
    static TypeCatalogue() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => hasNewAssemblies = true;

    /// <summary>Returns the type with the given name, or throws an exception that tells the author of the file what is wrong.</summary>
    public static Type Get(string name, Type kind)
    {
        var found = Candidates(name, kind);
        if (found.Count == 0 || hasNewAssemblies)
        {
            // Search again even if there was nothing to scan: another thread may have scanned since the first search.
            ScanNewAssemblies();
            found = Candidates(name, kind);
        }

        return found.Count switch
        {
            1 => found[0],
            0 => throw new ArgumentException($"There is no {kind.Name} named \"{name}\"."),
            _ => throw new ArgumentException(
                $"\"{name}\" may mean {string.Join(" or ", found.Select(type => type.FullName))}; write the full name."),
        };
    }

    private static List<Type> Candidates(string name, Type kind)
    {
        lock (Gate)
        {
            return ByName.TryGetValue(name[(name.LastIndexOf('.') + 1)..], out var types)
                ? types.FindAll(type => kind.IsAssignableFrom(type) && (type.Name == name || type.FullName == name))
                : [];
        }
    }

    /// <summary>Adds the types of newly loaded assemblies. An assembly is loaded when its code first runs, so a name may become known late.</summary>
    private static void ScanNewAssemblies()
    {
        lock (Gate)
        {
            var engine = typeof(TypeCatalogue).Assembly;
            hasNewAssemblies = false;
            foreach (var assembly in AssemblyLoadContext.GetLoadContext(engine)!.Assemblies)
            {
                if (!Scanned.Add(assembly) || assembly.IsDynamic)
                    continue;
                if (assembly != engine && !assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name))
                    continue;

                foreach (var type in assembly.GetTypes().Where(IsNamedInFiles))
                {
                    if (!ByName.TryGetValue(type.Name, out var sameName))
                        ByName[type.Name] = sameName = [];
                    sameName.Add(type);
                }
            }
        }
    }

    private static bool IsNamedInFiles(Type type) => !type.IsAbstract && !type.ContainsGenericParameters &&
        (typeof(EngineObject).IsAssignableFrom(type) || type.IsDefined(typeof(AuthoredAttribute)));
}
