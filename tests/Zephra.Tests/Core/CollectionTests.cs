/*
 * Checks two containers that keep no more than a set number of things: LimitedCapacityDictionary
 * drops an entry when it is full, and ObjectPool destroys what it has no room for. Pooled notes
 * the calls that the pool makes to it, so the test can compare their order.
 */
namespace Zephra.Tests;

public sealed class CollectionTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly List<string> calls = [];

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_full_dictionary_lets_its_oldest_entry_go()
    {
        var dictionary = new LimitedCapacityDictionary<string, int>(2);
        dictionary.AddOrUpdate("a", 1);
        dictionary.AddOrUpdate("b", 2);
        // Updating "a" makes it newer than "b", so "c" pushes out "b" although "a" was added
        // first.
        dictionary.AddOrUpdate("a", 3);
        dictionary.AddOrUpdate("c", 4);

        Assert.False(dictionary.ContainsKey("b"));
        Assert.True(dictionary.TryGetValue("a", out var value));
        Assert.Equal(3, value);
        Assert.Throws<ArgumentException>(() => new LimitedCapacityDictionary<string, int>(0));
    }

    [Fact]
    public void A_pool_gives_its_objects_out_again_and_destroys_what_it_cannot_keep()
    {
        var template = new SceneObject("pooled", active: false).AddComponent<Pooled>();
        var pool = new ObjectPool<Pooled>(template, null, maxSize: 1);
        var (first, second) = (pool.Get(), pool.Get());
        // Set only after Get, so the list leaves out the creation and the first get.
        first.Calls = second.Calls = calls;

        pool.Release(first);
        // Keeping an object twice would hand it to two users. The refused call also leaves no
        // "release" in the list.
        Assert.Throws<InvalidOperationException>(() => pool.Release(first));
        // The one free slot holds the first object, so this one is released and then destroyed.
        pool.Release(second);
        runtime.Loop.Step(0.1);

        Assert.True(second.IsDestroyed);
        Assert.Same(first, pool.Get());
        Assert.Equal(["release", "release", "destroy", "get"], calls);
    }

    private sealed class Pooled : Component, IPooledObject
    {
        [NotAuthored]
        public List<string>? Calls { get; set; }

        void IPooledObject.OnCreated() => Calls?.Add("create");

        public void OnBeforeDestroy() => Calls?.Add("destroy");

        public void OnGet() => Calls?.Add("get");

        public void OnBeforeRelease() => Calls?.Add("release");

        public void SetParent(Transform parent) => Transform.SetParent(parent);
    }
}
