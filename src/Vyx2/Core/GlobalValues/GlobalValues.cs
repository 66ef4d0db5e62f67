namespace Vyx2.Core;

/// <summary>Reads and writes values in a context, or in the default context if none is given.</summary>
public static class GlobalValues
{
    public static T? Get<T>(WendleContext? context = null) => Of(context).Get<T>();

    public static TResult? Get<TKey, TResult>(WendleContext? context = null) => Of(context).Get<TKey, TResult>();

    public static void Set<T>(object? value, WendleContext? context = null) => Of(context).Set<T>(value);

    private static WendleContext Of(WendleContext? context) => context ?? WendleSetup.DefaultContext;
}
