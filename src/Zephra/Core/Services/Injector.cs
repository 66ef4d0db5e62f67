/*
 * Maps service types to bindings and builds objects by reflection. Create returns the instance of
 * a binding, which it constructs at the first request; Construct resolves each constructor
 * parameter through Create again, so a whole chain of dependencies is built from the innermost
 * outwards. Constructors must not need each other in a circle, because an instance is stored only
 * after its constructor has returned.
 */
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Zephra.Core;

public sealed class Injector : IInjector
{
    private readonly Dictionary<Type, Binding> bindings = [];

    public Injector() => Register<IInjector>(this);

    public void Register<TService, TImplementation>()
        where TImplementation : TService => Register(typeof(TService), typeof(TImplementation));

    /// <summary>
    /// A new binding replaces the earlier one together with its instance, so the next request
    /// constructs a new object.
    /// </summary>
    public void Register(Type service, Type implementation) => bindings[service] = new Binding(implementation);

    public void Register<TService>(TService implementation) =>
        bindings[typeof(TService)] = new Binding(typeof(TService)) { Instance = implementation };

    public void Unregister<TService>() => bindings.Remove(typeof(TService));

    public TService? GetInstance<TService>() => (TService?)Create(typeof(TService));

    public TInstance? Create<TInstance>() => (TInstance?)Create(typeof(TInstance));

    public object? Create(Type instanceType)
    {
        // The instance belongs to the service type: one class registered for two services is
        // constructed twice.
        if (bindings.TryGetValue(instanceType, out var binding))
            return binding.Instance ??= Construct(binding.Implementation);

        return instanceType.IsInterface || instanceType.IsAbstract ? null : Construct(instanceType);
    }

    /// <summary>Uses the constructor with the most parameters, because a class may have a shorter one for tests.</summary>
    private object Construct(Type type)
    {
        var constructor = type.GetConstructors().MaxBy(candidate => candidate.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.Name} has no public constructor.");
        try
        {
            return constructor.Invoke([.. constructor.GetParameters().Select(Resolve)]);
        }
        catch (TargetInvocationException e) when (e.InnerException is { } cause)
        {
            // Throws the constructor's own exception with its stack trace, so that callers can
            // catch it by its type.
            ExceptionDispatchInfo.Throw(cause);
            throw;
        }
    }

    /// <summary>
    /// A default value counts only while its type has no binding; an unregistered interface without
    /// one becomes null.
    /// </summary>
    private object? Resolve(ParameterInfo parameter) =>
        parameter.HasDefaultValue && !bindings.ContainsKey(parameter.ParameterType)
            ? parameter.DefaultValue
            : Create(parameter.ParameterType);

    private sealed class Binding(Type implementation)
    {
        public Type Implementation { get; } = implementation;

        public object? Instance { get; set; }
    }
}
