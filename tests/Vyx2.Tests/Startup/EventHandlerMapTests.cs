/*
 * Keeps the lists of handler names in step with the handler classes that exist. The names of both
 * map steps and the replacements are joined into one map, which is then compared with the types
 * found by reflection in the two assemblies. A handler class that is missing from the map fails
 * the test, while a name without a class is only written to the output.
 */
using Vyx2.Startup;
using Xunit.Abstractions;
using Zephra.Startup;

namespace Vyx2.Tests.Startup;

public sealed class EventHandlerMapTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>Bases of handlers of the game; the framework's own event is theirs.</summary>
    private static readonly string[] OnlyBases = ["SupportEventHandler", "RegisterEmailEventHandler"];

    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Every_event_handler_has_its_place_in_the_map()
    {
        string[] map = [.. MapEventsStep.Handlers, .. VYX2MapEventsStep.Handlers, .. VYX2MapEventsStep.Overrides.Select(pair => pair.Replacement)];
        Assert.Equal(map.Length, map.Distinct().Count());
        // Replacements are taken off again because they stand in for handlers already counted.
        // Adding or removing a handler means changing this number.
        Assert.Equal(160, map.Length - VYX2MapEventsStep.Overrides.Count);
        // An override must name a handler that is in the map, or it would replace nothing.
        Assert.Empty(VYX2MapEventsStep.Overrides.Select(pair => pair.Replaced).Except(map));

        var built = new[] { typeof(MapEventsStep), typeof(VYX2MapEventsStep) }
            .SelectMany(type => type.Assembly.GetTypes())
            .Where(type => !type.IsAbstract && type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IEventHandler<>)))
            .Select(type => type.Name)
            .ToArray();
        Assert.Empty(built.Except(map).Except(OnlyBases));

        output.WriteLine("Not built yet: " + string.Join(", ", map.Where(name => FeatureTypes.Find(name) is null)));
    }
}
