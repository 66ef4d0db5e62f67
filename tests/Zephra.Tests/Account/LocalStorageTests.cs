using Zephra.Account;
using Zephra.Social;

namespace Zephra.Tests;

public sealed class LocalStorageTests : IDisposable
{
    private readonly Runtime runtime = new();

    private static LocalStorageManager Storage => Managers.LocalStorageManager;

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Blobs_of_profiles_logins_and_the_machine_stay_apart()
    {
        var (profile, login) = (new Profile("7"), new Login { Id = "7" });
        Storage.SaveForProfile([1], "looks", profile);
        Storage.SaveForLogin([2], "looks", login);
        Storage.SaveForDevice([3], "looks");
        Storage.SaveForDevice(null, "looks");

        Assert.Equal([1], File.ReadAllBytes(runtime.DataFolder.PathOf("profiles/7/looks.bin")));
        Assert.Equal([2], Storage.LoadByLogin(login, "looks"));
        Assert.Equal([3], Storage.LoadByDevice("looks"));
        Storage.DeleteByProfile(profile, "looks");
        Storage.DeleteByProfile(profile, "looks");
        Assert.Null(Storage.LoadByProfile(profile, "looks"));
        Assert.NotNull(Storage.LoadByLogin(login, "looks"));
    }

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
        Assert.Throws<ArgumentException>(() => Storage.SaveForProfile([1], key, new Profile(id)));
        Assert.Throws<ArgumentException>(() => Storage.LoadByLogin(new Login { Id = id }, key));
    }
}
