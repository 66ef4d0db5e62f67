using System.Runtime.CompilerServices;

namespace Zephra.Core;

/// <summary>Finds services by their interfaces, from anywhere in the program.</summary>
public static class ServiceLocator
{
    private static readonly StaticState<IInjector> Injector = new(() => new Injector());

    /// <summary>Returns null if no feature provides the service.</summary>
    public static T? Find<T>()
        where T : class => Injector.Value.GetInstance<T>();

    public static T GetInstance<T>(
        [CallerFilePath] string? callerPath = null,
        [CallerMemberName] string? callerMember = null,
        [CallerLineNumber] int callerLineNumber = 0)
    {
        if (Injector.Value.GetInstance<T>() is { } service)
            return service;

        var name = typeof(T).Name;
        Log.Error($"{CallerPath.FileName(callerPath)}:{callerLineNumber} at {callerMember} (). Service {name} is not available");
        throw new NotImplementedException($"Service {name} is not available.");
    }
}
