namespace Zephra.Assets;

/// <summary>Reads and writes small records as JSON files. Exceptions are left to the caller.</summary>
public static class JsonFileHelper
{
    public static async Task<T> ReadFromFileAsync<T>(string filePath, CancellationToken ct = default)
        where T : new() => FieldJson.Read<T>(await File.ReadAllTextAsync(filePath, ct));

    public static Task WriteToFileAsync<T>(string filePath, T data, CancellationToken ct = default)
        where T : notnull => File.WriteAllTextAsync(filePath, FieldJson.Write(data), ct);
}
