/*
 * Keeps values in memory under text keys and mirrors them to a JSON file. The constructor reads
 * the file; after that the getters and setters work on the sorted dictionary alone. Each real
 * change raises version, and writtenVersion holds the version last stored, so a difference between
 * them means there is something to write. SaveWhenDue has to be called repeatedly and writes on a
 * background thread, while Save writes before it returns. The dictionary and version have no lock,
 * so use them from one thread; background writes get finished bytes.
 */
using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Storage;

/// <summary>Small values that outlast the program, stored in one human-readable file.</summary>
public sealed class Settings
{
    private const double SecondsBetweenWrites = 5;

    /// <summary>Some texts are chosen by a backend, and the whole file is read at each start.</summary>
    private const int LongestText = 100_000;
    private const int MostBytes = 10_000_000;

    private readonly string path;
    private readonly Clock clock;
    private readonly SortedDictionary<string, JValue> values = new(StringComparer.Ordinal);
    private readonly Lock writing = new();
    private int version;
    private int writtenVersion;
    private bool isUnwritable;
    private double nextWrite = SecondsBetweenWrites;

    public Settings(string path, Clock clock)
    {
        this.path = path;
        this.clock = clock;
        Read();
    }

    public string GetText(string key, string fallback = "") =>
        values.TryGetValue(key, out var value) && value.Type == JTokenType.String ? (string)value! : fallback;

    /// <summary>
    /// Whole numbers are held as long, so the range is checked before the cast: 3000000000 in the
    /// file gives the fallback, and so does 2.0, which is held as a floating-point number.
    /// </summary>
    public int GetInt(string key, int fallback = 0) =>
        values.TryGetValue(key, out var value) && value.Value is long and >= int.MinValue and <= int.MaxValue ? (int)value : fallback;

    public float GetFloat(string key, float fallback = 0f) =>
        values.TryGetValue(key, out var value) && value.Type is JTokenType.Float or JTokenType.Integer ? (float)value : fallback;

    /// <summary>Stores a text. One of more than 100,000 letters is refused, and the former value stays.</summary>
    public void Set(string key, string value)
    {
        // The key counts too: with a key of 10 letters, a text of 99,990 is stored and one of
        // 99,991 is refused.
        if (key.Length + value.Length > LongestText)
            Log.Warning($"{value.Length} letters are too many for a setting.");
        else
            Set(key, new JValue(value));
    }

    public void Set(string key, int value) => Set(key, new JValue(value));

    public void Set(string key, float value) => Set(key, new JValue(value));

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key)
    {
        if (values.Remove(key))
            version++;
    }

    /// <summary>Writes changes to disk now. Without this call, that happens within some seconds and at the end of the program.</summary>
    public void Save()
    {
        if (version != Volatile.Read(ref writtenVersion))
            Write(ToBytes(), version);
    }

    internal void SaveWhenDue()
    {
        // A failed write leaves writtenVersion behind, so the first condition still holds and
        // another try follows once nextWrite has passed.
        if (version != Volatile.Read(ref writtenVersion) && clock.RealTime >= nextWrite)
            StartWriting();
    }

    private void StartWriting()
    {
        nextWrite = clock.RealTime + SecondsBetweenWrites;
        // The bytes and their version are taken here, before the task starts, so later setters
        // cannot alter what it writes or make it claim a newer version.
        var content = ToBytes();
        var written = version;
        Task.Run(() => Write(content, written));
    }

    private void Set(string key, JValue value)
    {
        if (values.TryGetValue(key, out var present) && JToken.DeepEquals(present, value))
            return;

        values[key] = value;
        version++;
    }

    private void Read()
    {
        try
        {
            if (!File.Exists(path))
                return;
            // Checked before the text is loaded; the exception lands in the first handler below,
            // which moves the file aside.
            if (new FileInfo(path).Length > MostBytes)
                throw new JsonReaderException("the file is too large");

            // Without DateParseHandling.None, a text that looks like a date would become a date
            // value, and GetText would return its fallback.
            var content = JsonConvert.DeserializeObject<JObject>(File.ReadAllText(path), new JsonSerializerSettings { DateParseHandling = DateParseHandling.None })
                ?? throw new JsonReaderException("the file is empty");
            foreach (var (key, value) in content)
            {
                // Nested objects and arrays are skipped, so they vanish from the file at the next
                // write. version stays 0, as what was just read need not be written back.
                if (value is JValue single)
                    values[key] = single;
            }
        }
        catch (JsonException e)
        {
            KeepAside(e.Message);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings in {path} cannot be read, the program starts with its defaults: {e.Message}");
        }
    }

    private void KeepAside(string reason)
    {
        var stamp = DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        var aside = Path.ChangeExtension(path, $".damaged-{stamp}.json");
        try
        {
            // Moving the file keeps the next write from replacing the damaged content.
            File.Move(path, aside, overwrite: true);
            Log.Error($"The settings file {path} is damaged and was kept as {Path.GetFileName(aside)}; the program starts with its defaults ({reason})");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings file {path} is damaged and could not be put aside: {e.Message} ({reason})");
        }
    }

    private byte[] ToBytes()
    {
        var content = new JObject();
        foreach (var (key, value) in values)
            content[key] = value;
        return Encoding.UTF8.GetBytes(content.ToString(Formatting.Indented) + "\n");
    }

    private void Write(byte[] content, int contentVersion)
    {
        lock (writing)
        {
            // Newer content may have been written while this call waited for its thread.
            if (contentVersion <= writtenVersion)
                return;

            try
            {
                SafeFile.Write(path, content);
                writtenVersion = contentVersion;
                isUnwritable = false;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // Warns once per run of failures; a successful write resets the flag.
                if (!isUnwritable)
                    Log.Warning($"The settings cannot be written to {path}: {e.Message}");
                isUnwritable = true;
            }
        }
    }
}
