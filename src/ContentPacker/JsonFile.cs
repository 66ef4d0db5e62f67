/*
 * Deserializes a JSON file of the content folder and turns malformed JSON into a ContentException
 * that names the file and the line.
 */
using System.Text.Json;

namespace ContentPacker;

internal static class JsonFile
{
    private static readonly JsonSerializerOptions Form = new() { AllowDuplicateProperties = false, ReadCommentHandling = JsonCommentHandling.Skip };

    public static T Read<T>(string contentFolder, string path)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllBytes(Path.Combine(contentFolder, path)), Form)
                ?? throw new ContentException(path, "The file is empty.");
        }
        catch (JsonException problem)
        {
            throw new ContentException(path, ContentException.InPlainWords(problem.Message.Split(" | LineNumber")[0]), (problem.LineNumber ?? 0) + 1);
        }
    }
}
