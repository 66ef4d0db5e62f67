namespace Zephra.Core;

/// <summary>Connects services with their implementations, and creates objects whose constructors need services.</summary>
public interface IInjector
{
    /// <summary>Registers the implementation of a service. Its only instance is created when it is first requested.</summary>
    void Register<TService, TImplementation>()
        where TImplementation : TService;

    /// <inheritdoc cref="Register{TService, TImplementation}"/>
    void Register(Type service, Type implementation);

    void Register<TService>(TService implementation);

    void Unregister<TService>();

    /// <summary>Returns a service, or null if nothing is registered for an interface.</summary>
    TService? GetInstance<TService>();

    /// <summary>Returns the only instance of a registered type, or a new object of a class that is not registered.</summary>
    TInstance? Create<TInstance>();

    object? Create(Type instanceType);
}
