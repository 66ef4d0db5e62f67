/*
 * Compares what the framework and the game define with what is wired at the start, and names those
 * left out. Types holds the types of both assemblies and IsHandler picks the event handlers among
 * them. The subscription test sets these against the lists of the two MapEventsStep classes. The
 * service test needs a started game, so it loads the bootstrap scene against its own backend
 * before it asks the injector and Services. The id test only searches the source text.
 */
using System.Text.RegularExpressions;
using EndToEnd.Content;
using Engine;
using Vyx2;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Startup;
using Zephra.UI;

namespace EndToEnd.Startup;

/// <summary>What a feature has built and forgotten to name at the start would never run.</summary>
public sealed partial class WiringTests : IDisposable
{
    /// <summary>Bases of handlers of the game; the framework's own event is theirs.</summary>
    private static readonly Type[] OnlyBases = [typeof(SupportEventHandler), typeof(RegisterEmailEventHandler)];

    /// <summary>The framework offers it to games that want it.</summary>
    private static readonly Type[] Optional = [typeof(PaymentAbortedEventHandler)];

    private static readonly Type[] Types = [.. typeof(MapEventsStep).Assembly.GetTypes(), .. typeof(VYX2MapEventsStep).Assembly.GetTypes()];

    private readonly Runtime runtime = new(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Every_event_handler_is_subscribed_or_replaced_once()
    {
        // An override brings in its replacement here. The handler it replaces must be in the map
        // too, or the override would have nothing to replace.
        Type[] map = [.. MapEventsStep.Handlers, .. VYX2MapEventsStep.Handlers, .. VYX2MapEventsStep.Overrides.Select(pair => pair.Replacement)];

        Assert.Distinct(map);
        Assert.Empty(VYX2MapEventsStep.Overrides.Select(pair => pair.Replaced).Except(map));
        Assert.Empty(Types.Where(IsHandler).Except(map).Except(OnlyBases).Except(Optional));
    }

    /// <summary>A service that no class provides belongs to a feature that is still to come.</summary>
    [Fact]
    public void Every_service_that_is_asked_for_is_registered()
    {
        using var backend = new OwnBackend();
        BackendAddress.Value = backend.Server.Address;
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
        Finish(App.Loop.Until(() => App.Lifecycle.IsReady));

        var injector = ServiceLocator.GetInstance<IInjector>();
        Type[] onlyOnPhones = [typeof(IIAPStore)];
        // The sources give only the simple name of a service, so interfaces are grouped by name
        // and namesakes are all checked. An unknown name yields an empty group, which leaves out
        // interfaces without a concrete class in Types.
        var provided = Types.Except(onlyOnPhones)
            .Where(type => type.IsInterface && Types.Any(own => !own.IsAbstract && own.IsAssignableTo(type))).ToLookup(type => type.Name);
        var lookUps =
            from code in Repository.Code()
            from call in LookUp().Matches(code.Source)
            from service in provided[call.Groups["service"].Value]
            where call.Groups["registry"].Value == nameof(Services) ? !Services.Instance._Has(service) : injector.Create(service) is null
            select $"{code.File} asks for {service.Name}";
        var parameters =
            from handler in Types.Where(IsHandler)
            from parameter in handler.GetConstructors().SelectMany(constructor => constructor.GetParameters())
            where provided[parameter.ParameterType.Name].Any() && injector.Create(parameter.ParameterType) is null
            select $"{handler.Name} asks for {parameter.ParameterType.Name}";

        Assert.None(lookUps.Concat(parameters));
    }

    /// <summary>An id that only a machine can read follows its name, or stands in a list that has one.</summary>
    [Fact]
    public void Every_id_has_a_name() => Assert.None(
        from code in Repository.Code()
        from id in UnnamedId().Matches(code.Source)
        select $"{code.File}:{code.Source.AsSpan(0, id.Index).Count('\n') + 1}: a constant should say what {id.Value} is.");

    /// <summary>
    /// GetInterfaces gives closed forms such as IEventHandler&lt;ProfileEvent&gt;, so the generic
    /// definition is what has to be compared.
    /// </summary>
    private static bool IsHandler(Type type) =>
        !type.IsAbstract && type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IEventHandler<>));

    /// <summary>
    /// ServiceLocator.GetInstance&lt;IInjector&gt; gives the registry ServiceLocator and the
    /// service IInjector. A type argument with a dot or its own angle brackets does not match.
    /// </summary>
    [GeneratedRegex(@"\b(?<registry>ServiceLocator|Services)\.(?:GetInstance|Find|Get|Require)<(?<service>\w+)>")]
    private static partial Regex LookUp();

    /// <summary>
    /// The lookbehind lets an id pass after "name = ", "name =&gt; ", "name() =&gt; " or "name: ",
    /// inside LoadableId, and anywhere in a named string array up to its closing bracket.
    /// </summary>
    [GeneratedRegex("""(?<!\w(?:\(\))? =>? |\w: |\[LoadableId\(|string\[\] \w+ =\s*\[[^]]*)"[0-9a-fA-F]{8}(?:-[0-9a-fA-F]{4}){3}-[0-9a-fA-F]{12}""")]
    private static partial Regex UnnamedId();
}
