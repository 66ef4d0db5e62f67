namespace Zephra.Core;

/// <summary>Binds services to what implements them, and makes objects whose constructors ask for services.</summary>
public interface IInjector
{
    /// <summary>Binds a service to a type; the one instance is made at the first look-up.</summary>
    void Register<TService, TImplementation>()
        where TImplementation : TService;

    /// <inheritdoc cref="Register{TService, TImplementation}"/>
    void Register(Type service, Type implementation);

    void Register<TService>(TService implementation);

    void Unregister<TService>();

    /// <summary>The service, or null where nothing is bound to an interface.</summary>
    TService? GetInstance<TService>();

    /// <summary>The shared instance of a bound type, or a new object of a class that is not bound.</summary>
    TInstance? Create<TInstance>();

    object? Create(Type instanceType);
}
