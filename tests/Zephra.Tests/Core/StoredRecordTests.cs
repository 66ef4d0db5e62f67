/*
 * Checks versioned binary records in local storage and plain objects stored as JSON files. Loading
 * fills a model that the caller supplies, so a record that cannot be used shows as a model left
 * unchanged.
 */
namespace Zephra.Tests;

public sealed class StoredRecordTests : IDisposable
{
    private const string Key = "record";
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// The reader asks for version 2, so the rows cover one older and one newer record.
    /// </summary>
    [Theory]
    [InlineData(1u)]
    [InlineData(3u)]
    public void A_record_of_any_version_is_read(uint saved)
    {
        StorageDataParserUtility.WriteData(Key, saved, new Model { Name = "Anna" });

        var model = new Model();
        StorageDataParserUtility.LoadData(Key, 2, model);

        Assert.Equal("Anna", model.Name);
    }

    [Fact]
    public void A_record_that_was_cut_off_before_its_version_ended_counts_as_none()
    {
        // Three bytes are fewer than the four of a uint version, so loading has to stop before the
        // model is touched.
        Managers.LocalStorageManager.SaveForDevice([1, 0, 0], Key);

        var model = new Model { Name = "as before" };
        StorageDataParserUtility.LoadData(Key, 1, model);

        Assert.Equal("as before", model.Name);
    }

    [Fact]
    public void Objects_go_through_files_as_json()
    {
        var path = runtime.DataFolder.PathToWrite("model.json");
        Assert.True(FileHelperUtils.TryWriteToJsonFile(path, new Look { Size = 3 }));
        Assert.Equal(3, FileHelperUtils.ReadFromJsonFile<Look>(path).Size);
        // The folder does not exist, and the failed write is reported as false instead of an
        // exception.
        Assert.False(FileHelperUtils.TryWriteToJsonFile(runtime.DataFolder.PathOf("nowhere/model.json"), new Look()));
    }

    private sealed class Model : IStorable
    {
        public string? Name { get; set; }

        /// <summary>
        /// Name must be set before writing. FromBytes has to read exactly what this writes.
        /// </summary>
        public void ToBytes(ByteArray array) => array.WriteUTFBytes(Name!);

        public void FromBytes(ByteArray array) => Name = array.ReadUTFBytes();
    }

    private sealed class Look
    {
        /// <summary>
        /// A public field and not a property, so the JSON round trip must include fields.
        /// </summary>
        public int Size;
    }
}
