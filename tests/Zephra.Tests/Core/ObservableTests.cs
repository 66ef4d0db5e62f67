/*
 * Checks change notification in ObservableObject and lookup by type in ExtendableAPI. Both tests
 * use the small Model below, once as a source of events and once as a registry entry.
 */
namespace Zephra.Tests;

public sealed class ObservableTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Listeners_hear_of_a_property_when_it_differs_or_when_forced()
    {
        // NaN differs from itself under ==, so setting it again stays silent only if the
        // comparison treats two NaNs as equal.
        var model = new Model { Size = float.NaN };
        var changes = new List<string?>();
        model.PropertyChanged += (_, change) => changes.Add(change.PropertyName);

        model.Size = float.NaN;
        Assert.Empty(changes);
        model.Size = 2f;
        model.Touch();

        // One event comes from the change to 2 and one from Touch, which changes nothing.
        Assert.Equal(["Size", "Size"], changes);
    }

    [Fact]
    public void A_registry_finds_an_entry_only_under_the_type_that_it_was_added_as()
    {
        var log = RecordingLog.Install();
        var registry = new ExtendableAPI<ObservableObject>();
        var model = new Model();
        registry.Add(model, typeof(System.ComponentModel.INotifyPropertyChanged));

        Assert.Same(model, registry._Get<System.ComponentModel.INotifyPropertyChanged>());
        // The entry is filed under the interface it was added as, so its own class does not find
        // it.
        Assert.Null(registry._Get<Model>());
        // A type that the instance cannot be assigned to gives null and a logged error instead of
        // an exception, and nothing is stored.
        Assert.Null(registry.Add(model, typeof(Runtime)));
        Assert.False(registry._Has<Runtime>());
        Assert.Equal([$"ExtendableAPI.Add - Instance of type {typeof(Model)} cannot be assigned as type {typeof(Runtime)}"], log.Errors);
    }

    private sealed class Model : ObservableObject
    {
        private float size;

        public float Size
        {
            get => size;
            set => SetField(ref size, value);
        }

        /// <summary>
        /// The name is given explicitly, because the caller's name would be Touch here and not
        /// Size.
        /// </summary>
        public void Touch() => SetField(ref size, size, nameof(Size), forcePropertyChange: true);
    }
}
