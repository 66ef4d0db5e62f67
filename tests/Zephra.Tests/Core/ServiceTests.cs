/*
 * Checks how services are registered, made, shared and missed. ServiceLocator and the injector
 * work on the same registrations, so what is registered with one is found through the other.
 */
namespace Zephra.Tests;

public sealed class ServiceTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly ConsoleInMemory console = ConsoleInMemory.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_service_is_made_at_its_first_look_up_and_shared()
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IEventBus, EventBus>();
        // Registering a type builds nothing; the instance appears with the first lookup.
        Assert.Null(EventBus.Instance);

        var bus = ServiceLocator.GetInstance<IEventBus>();

        Assert.Same(bus, ServiceLocator.GetInstance<IEventBus>());
        Assert.Same(bus, EventBus.Instance);
        // Create makes a new object at each call but fills its constructor from the shared
        // services. For an interface without a registration it returns null.
        var (first, second) = (injector.Create<NeedsBus>()!, injector.Create<NeedsBus>()!);
        Assert.NotSame(first, second);
        Assert.Same(bus, first.Bus);
        Assert.Null(injector.Create<ILogIt>());
    }

    [Theory]
    [InlineData(@"C:\game\Program.cs")]
    [InlineData("Program.cs")]
    public void A_missing_service_is_reported_with_the_place_that_asked_for_it(string path)
    {
        // Passes the caller's place by hand; with or without folders, only Program.cs may reach
        // the console.
        var failure = Assert.Throws<NotImplementedException>(() => ServiceLocator.GetInstance<IEventBus>(path, "Start", 42));

        Assert.Equal("Service IEventBus is not available.", failure.Message);
        Assert.Equal(["Program.cs:42 at Start (). Service IEventBus is not available"], console.Messages);
    }

    private sealed class NeedsBus(IEventBus bus)
    {
        public IEventBus Bus { get; } = bus;
    }
}
