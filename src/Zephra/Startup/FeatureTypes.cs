namespace Zephra.Startup;

/// <summary>
/// Finds what features bring to the start-up, by the names of their classes. So the start-up can name all of them, and a
/// feature takes part from the moment when its class exists.
/// </summary>
public static class FeatureTypes
{
    private static readonly StaticState<Dictionary<string, Type>> ByName = new(Read);

    /// <summary>Null for a class that does not exist yet.</summary>
    public static Type? Find(string name) => ByName.Value.GetValueOrDefault(name);

    /// <summary>Binds services to what implements them.</summary>
    public static void Register(IInjector injector, params ReadOnlySpan<(string Service, string Implementation)> bindings)
    {
        foreach (var (service, implementation) in bindings)
        {
            if ((Find(service), Find(implementation)) is ({ } serviceType, { } implementationType))
                injector.Register(serviceType, implementationType);
        }
    }

    /// <summary>Lets event handlers answer their events.</summary>
    public static void Subscribe(IEventBus bus, IEnumerable<string> handlers)
    {
        foreach (var handler in handlers)
        {
            if (Find(handler) is { } type)
                bus.Subscribe(type);
        }
    }

    /// <summary>Calls the static Initialize of each class, in this order.</summary>
    public static void Initialize(params ReadOnlySpan<string> setups)
    {
        foreach (var setup in setups)
        {
            if (Find(setup) is { } type)
                type.GetMethod("Initialize", [])!.CreateDelegate<Action>()();
        }
    }

    private static Dictionary<string, Type> Read()
    {
        var types = new Dictionary<string, Type>();
        foreach (var type in TypeHelper.GetAllTypes().Where(type => !type.IsNested))
            types.TryAdd(type.Name, type);
        return types;
    }
}
