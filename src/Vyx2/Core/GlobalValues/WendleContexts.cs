/*
 * Keeps contexts in the order in which they were added. A lookup by name is case-sensitive and
 * returns the first match or null; Dispose merely takes the context off the list.
 */
namespace Vyx2.Core;

/// <summary>The list of contexts that can be found by their names.</summary>
public static class WendleContexts
{
    private static readonly StaticState<List<WendleContext>> Current = new(() => []);

    public static IReadOnlyList<WendleContext> ContextsInOrder => Current.Value;

    public static WendleContext? TryGetContextByName(string name) => Current.Value.Find(context => context.Label == name);

    public static void Dispose(WendleContext mainContext) => Current.Value.Remove(mainContext);

    internal static void Add(WendleContext context) => Current.Value.Add(context);
}
