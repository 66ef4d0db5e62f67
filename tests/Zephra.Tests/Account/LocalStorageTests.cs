/*
 * Checks how stored blobs are kept apart: by profile, by login, by machine and by the place where
 * the game is played. The tests save under equal keys and ids and then read back through the other
 * ways in, with a fresh data folder from the runtime.
 */
namespace Zephra.Tests;

public sealed class LocalStorageTests : IDisposable
{
    private readonly Runtime runtime = new();

    private static LocalStorageManager Storage => Managers.LocalStorageManager;

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Blobs_of_profiles_logins_and_the_machine_stay_apart()
    {
        Storage.SaveForProfile([1], "looks", "7");
        Storage.SaveForLogin([2], "looks", "7");
        Storage.SaveForDevice([3], "looks");
        // Saving null leaves the stored blob alone: the load below still finds 3.
        Storage.SaveForDevice(null, "looks");

        Assert.Equal([1], File.ReadAllBytes(runtime.DataFolder.PathOf("profiles/7/looks.bin")));
        Assert.Equal([2], Storage.LoadByLogin("7", "looks"));
        Assert.Equal([3], Storage.LoadByDevice("looks"));
        Storage.DeleteByProfile("7", "looks");
        // The second delete finds nothing and must not throw.
        Storage.DeleteByProfile("7", "looks");
        Assert.Null(Storage.LoadByProfile("7", "looks"));
        Assert.NotNull(Storage.LoadByLogin("7", "looks"));
    }

    [Fact]
    public void A_place_can_not_reach_the_unsaved_work_of_another_by_its_players_id()
    {
        Storage.SaveForProfile([1], "looks", "7");

        // Earlier versions kept it without the name of the place.
        Visit("https://club.example");
        Assert.Equal([1], Storage.LoadByProfile("7", "looks"));

        Visit("https://stranger.example");
        // The first place that read the old blob has taken it over, so the next one finds nothing
        // under the same id.
        Assert.Null(Storage.LoadByProfile("7", "looks"));
        Storage.SaveForProfile([2], "looks", "7");
        // Forgetting profile 7 here must not touch the blob that the other place holds for its own
        // profile 7.
        Storage.ForgetProfile("7");

        Visit("https://club.example");
        Assert.Equal([1], Storage.LoadByProfile("7", "looks"));

        static void Visit(string backend) => PlayPlace.Current = new PlayPlace("", backend, HasEarlierPlayers: false);
    }

    /// <summary>
    /// An id must be a single plain folder name, and a key must not climb out of it: key ../8/key
    /// under id 7 would end in the folder of profile 8. Loading has to throw as well, not just
    /// report that nothing is there.
    /// </summary>
    [Theory]
    [InlineData("..", "key")]
    [InlineData(".", "key")]
    [InlineData("", "key")]
    [InlineData("../8", "key")]
    [InlineData("a\\b", "key")]
    [InlineData("7", "../8/key")]
    [InlineData("7", "/../../8/key")]
    public void Ids_and_keys_from_outside_lead_to_no_other_folder(string id, string key)
    {
        Assert.Throws<ArgumentException>(() => Storage.SaveForProfile([1], key, id));
        Assert.Throws<ArgumentException>(() => Storage.LoadByLogin(id, key));
    }
}
