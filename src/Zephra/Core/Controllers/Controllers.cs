namespace Zephra.Core;

/// <summary>Holds the single controller of each type. Controllers are registered at start-up.</summary>
public static class Controllers
{
    private static readonly StaticState<Dictionary<Type, BaseController>> Available = new(() => []);

    /// <summary>Registers a controller, unless its type already has one.</summary>
    public static void RegisterWithType(Type type, BaseController controller) => Available.Value.TryAdd(type, controller);

    /// <summary>Returns the controller of a type; throws if none was registered.</summary>
    public static T Get<T>()
        where T : BaseController => (T)Available.Value[typeof(T)];
}
