namespace Zephra.Core;

/// <summary>The framework's managers, each made when it is first asked for.</summary>
/// <remarks>Stands in the core's namespace, for a namespace of its own name would hide it from the framework.</remarks>
public static class Managers
{
    private static readonly StaticState<LocalStorageManager> LocalStorage = new(() => new LocalStorageManager());

    public static LocalStorageManager LocalStorageManager => LocalStorage.Value;
}
