/*
 * Creates objects by reflection with an empty argument for each constructor parameter. It keeps no
 * registrations, so only the two Create methods work and the others throw.
 */
namespace Zephra.Core;

/// <summary>Creates objects without giving them any services; for an event bus that is used alone.</summary>
public sealed class DefaultInjector : IInjector
{
    public void Register<TService, TImplementation>()
        where TImplementation : TService => throw new NotImplementedException();

    public void Register(Type service, Type implementation) => throw new NotImplementedException();

    public void Register<TService>(TService implementation) => throw new NotImplementedException();

    public void Unregister<TService>() => throw new NotImplementedException();

    public TService GetInstance<TService>() => throw new NotImplementedException();

    public TInstance Create<TInstance>() => (TInstance)Create(typeof(TInstance));

    public object Create(Type instanceType)
    {
        // Single throws unless the class has exactly one public constructor.
        var constructor = instanceType.GetConstructors().Single();
        // The new array holds only nulls, which reflection turns into the default for value types:
        // an int parameter receives 0.
        return constructor.Invoke(new object?[constructor.GetParameters().Length]);
    }
}
