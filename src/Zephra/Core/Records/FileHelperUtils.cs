/*
 * Converts between objects and files through FieldJson; reading lets exceptions reach the caller,
 * whereas writing logs them and returns false.
 */
namespace Zephra.Core;

/// <summary>Reads and writes files that contain one object as JSON.</summary>
public static class FileHelperUtils
{
    public static T ReadFromJsonFile<T>(string filePath)
        where T : new() => FieldJson.Read<T>(File.ReadAllText(filePath));

    public static bool TryWriteToJsonFile<T>(string filePath, T objectToWrite, bool append = false)
        where T : notnull
    {
        try
        {
            // The conversion comes before any file access, so if it fails the file stays as it
            // was.
            var json = FieldJson.Write(objectToWrite);
            if (append)
                File.AppendAllText(filePath, json);
            else
                File.WriteAllText(filePath, json);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }
}
