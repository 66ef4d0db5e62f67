/*
 * Checks what the game learns from its device: the shape of the window, the installation's id,
 * free disk space, the connection, and which links may be opened. The constructor builds the
 * runtime on a headless platform, which records opened links, and sets a fresh GameConfig, because
 * that instance is shared. StorageSpace and NetworkStatus take functions as their sources, so
 * tests can decide what the disk and the network report.
 */
using System.Text.RegularExpressions;

namespace Zephra.Tests;

public sealed class DeviceTests : IDisposable
{
    private const string IdRecord = "device_data_model_hashed";

    private readonly HeadlessPlatform platform = new();
    private readonly Runtime runtime;
    private readonly RecordingLog log;

    public DeviceTests()
    {
        runtime = new Runtime(new RuntimeOptions { Platform = platform });
        log = RecordingLog.Install();
        GameConfig.Instance = new GameConfig();
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_turned_window_is_told_once_and_by_its_new_shape()
    {
        runtime.Screen.Resize(1080, 1920);
        var device = Managers.DeviceStateManager;
        var told = new List<(PixelSize, bool)>();
        // Reads the orientation inside the callback, which proves that it is already up to date
        // when the new size is told.
        device.OnDimensionsChanged += size => told.Add((size, device.IsLandscape()));
        Managers.UIManager.Initialize();
        device.Initialize();
        // The second call must not make the device tell each change twice.
        device.Initialize();
        RunFrames();
        // The diagonal of 1080 by 1920 is about 2203 pixels, which is 22.95 inches at 96 pixels to
        // the inch.
        Assert.Equal(22.95f, device.GetScreenDiagonalInches(), 0.01f);

        runtime.Screen.Resize(1920, 1080);
        RunFrames(2);

        Assert.Equal([(new PixelSize(1920, 1080), true)], told);
    }

    [Fact]
    public void A_forced_orientation_is_told_with_the_size_that_is_known()
    {
        var device = Managers.DeviceStateManager;
        var told = new List<object>();
        device.OnOrientationChanged += orientation => told.Add(orientation);
        device.OnDimensionsChanged += size => told.Add(size);

        device.ForceOrientation(ScreenOrientation.Portrait);

        // The orientation is told first, then the size. The size stays that of the wide window, so
        // IsLandscape follows the forced orientation and not the size.
        Assert.Equal([ScreenOrientation.Portrait, new PixelSize(1280, 720)], told);
        Assert.False(device.IsLandscape());
    }

    [Fact]
    public void The_id_of_an_installation_stays_and_a_record_that_was_cut_off_is_replaced()
    {
        var first = new DeviceInfo();
        Assert.Matches(new Regex("^[0-9A-F]{64}$"), first.UserDeviceId);
        var record = Managers.LocalStorageManager.LoadByDevice(IdRecord)!;
        // The record is eight bytes longer than the id of 64 characters, and ends with the id's
        // last character.
        Assert.Equal(72, record.Length);
        Assert.True(int.Parse(first.HardwareMemoryTotal) > 0);

        // An id that this machine would not have made.
        record[^1] = record[^1] == 'A' ? (byte)'B' : (byte)'A';
        // The record is still whole, so its id must be taken over as it is and not worked out
        // anew.
        Managers.LocalStorageManager.SaveForDevice(record, IdRecord);
        Assert.EndsWith(((char)record[^1]).ToString(), new DeviceInfo().UserDeviceId);

        // Only 40 of 72 bytes are left. A complete record replaces them, and the damaged one is
        // set aside under its own name.
        Managers.LocalStorageManager.SaveForDevice(record[..40], IdRecord);
        Assert.Equal(64, new DeviceInfo().UserDeviceId.Length);
        Assert.Equal(72, Managers.LocalStorageManager.LoadByDevice(IdRecord)!.Length);
        Assert.True(File.Exists(Managers.LocalStorageManager.GetPathByDevice(IdRecord) + ".damaged"));
    }

    /// <summary>
    /// More than 100,000,000 bytes must be left after writing: 150,000,000 less 49,999,999 leaves
    /// one byte more than that, and one byte less is refused. 95 * 1048576 is 99,614,720, already
    /// too little, so even writing nothing is refused.
    /// </summary>
    [Theory]
    [InlineData(150_000_000, 49_999_999, true)]
    [InlineData(150_000_000, 50_000_000, false)]
    [InlineData(95 * 1048576, 0, false)]
    public void Writing_leaves_a_hundred_million_bytes_free(long free, long bytes, bool mayWrite) =>
        Assert.Equal(mayWrite, new StorageSpace(() => free).CanWrite(bytes));

    [Fact]
    public void The_disk_is_asked_for_its_space_also_before_anything_was_written() =>
        Assert.False(new StorageSpace().CanWrite(long.MaxValue));

    [Fact]
    public async Task A_lost_connection_is_told_only_when_the_internet_is_gone()
    {
        var (isReachable, losses) = (true, 0);
        // The function captures the variable, so changing isReachable later changes what the
        // network status sees.
        var network = new NetworkStatus(() => isReachable, () => Task.FromResult(true));
        network.LostConnection += () => losses++;
        await network.OnDisconnected();
        Assert.Equal(0, losses);

        isReachable = false;
        // Still true although the internet is gone, since the loss is noticed only in
        // OnDisconnected. From then on the answer is false.
        Assert.True(await network.HasConnection());
        await network.OnDisconnected();
        Assert.Equal(1, losses);
        Assert.False(await network.HasConnection());
        Assert.NotEmpty(log.Errors);
    }

    /// <summary>
    /// Addresses with a scheme for web, mail or shop open. Files are refused in each form: with the
    /// file scheme, as a path, with a drive letter, whose colon resembles a scheme, and on a
    /// server.
    /// </summary>
    [Theory]
    [InlineData("https://example.com/news?id=1", true)]
    [InlineData("mailto:help@example.com", true)]
    [InlineData("market://details?id=game", true)]
    [InlineData("file:///usr/bin/env", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("C:\\program.exe", false)]
    [InlineData("\\\\server\\program.exe", false)]
    [InlineData("page.html", false)]
    public void Links_open_and_files_do_not(string link, bool opens)
    {
        OpenURLPlugin.OpenUrl(link);
        // The link has to reach the platform unchanged.
        Assert.Equal(opens ? [link] : [], platform.OpenedUrls);
    }
}
