namespace Zephra.Core;

/// <summary>The one controller of each kind, registered at start-up.</summary>
public static class Controllers
{
    private static readonly StaticState<Dictionary<Type, BaseController>> Available = new(() => []);

    /// <summary>The first controller of a type stays.</summary>
    public static void RegisterWithType(Type type, BaseController controller) => Available.Value.TryAdd(type, controller);

    /// <summary>Fails for a type that was never registered.</summary>
    public static T Get<T>()
        where T : BaseController => (T)Available.Value[typeof(T)];
}
