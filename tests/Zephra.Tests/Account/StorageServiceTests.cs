/*
 * Checks that settings belong to the player who is signed in, survive a change of language and
 * count as absent when they cannot be read. The tests save and load through the service, and
 * switch players by replacing the profile in the session. Where a value has to be old or broken,
 * they write it straight into the runtime's settings.
 */
using System.Globalization;
using System.Text;
using Zephra.Account;
using Zephra.Social;

namespace Zephra.Tests;

public sealed class StorageServiceTests : IDisposable
{
    /// <summary>
    /// Read before a test changes it and put back in Dispose, so that tests run later on this
    /// thread do not inherit Danish or English.
    /// </summary>
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;
    private readonly Runtime runtime = new();
    private readonly StorageService storage = new();

    public StorageServiceTests() => Play("anna");

    public void Dispose()
    {
        CultureInfo.CurrentCulture = culture;
        runtime.Dispose();
    }

    [Fact]
    public void Players_on_one_machine_have_their_own_settings()
    {
        Assert.True(storage.Save("days", 3));
        Play("ben");
        Assert.False(storage.TryLoad("days", out int days));
        // A failed load sets the out value to its default, here 0.
        Assert.Equal(0, days);

        Play("anna");
        Assert.True(storage.TryLoad("days", out days));
        Assert.Equal(3, days);
        storage.Remove("days");
        // Read as text, so that a failure means that the value is gone and not that it is no
        // number.
        Assert.False(storage.TryLoad("days", out string _));
    }

    [Fact]
    public void Numbers_and_dates_outlast_a_change_of_language()
    {
        var date = new DateTime(2030, 2, 3, 4, 5, 6);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("da-DK");
        storage.Save("size", 1.5f);
        storage.Save("shown", date);
        storage.Save("day", date, "yyyy-MM-dd");
        // A number stored with a Danish comma. Under en-US it has to come back as 1.5, though that
        // culture takes a comma for a group separator and could read 15.
        Write("old size", "1,5");

        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");

        Assert.True(storage.TryLoad("size", out float size));
        Assert.Equal(1.5f, size);
        Assert.True(storage.TryLoad("old size", out size));
        Assert.Equal(1.5f, size);
        Assert.True(storage.TryLoad("shown", out DateTime shown));
        Assert.Equal(date, shown);
        Assert.True(storage.TryLoad("day", out shown, "yyyy-MM-dd"));
        // The format keeps just the day, so the time 04:05:06 is lost.
        Assert.Equal(date.Date, shown);
    }

    [Fact]
    public void What_cannot_be_read_counts_as_absent()
    {
        runtime.Settings.Set("anna/name", "no base64!");
        // The name above fails when it is decoded. This one decodes well and then fails as a
        // number.
        Write("days", "many");
        Assert.False(storage.TryLoad("name", out string _));
        Assert.False(storage.TryLoad("days", out int _));
    }

    private static void Play(string profileId) => DataModels.Get<UserSession>().Profile = new Profile(profileId);

    /// <summary>
    /// Writes what the service itself would find: the profile id, a slash and the key, with the
    /// text as Base64 of its UTF-8 bytes. The id is fixed, so it works while anna is playing.
    /// </summary>
    private void Write(string key, string text) =>
        runtime.Settings.Set("anna/" + key, Convert.ToBase64String(Encoding.UTF8.GetBytes(text)));
}
