using System.Collections.Concurrent;
using System.Globalization;
using System.Text;

namespace Zephra.Core;

/// <summary>Leaves a file behind when the program dies of an exception: what happened, and what was known of the moment.</summary>
public sealed class CrashReports
{
    private static readonly StaticState<CrashReports> Current = new(() => new CrashReports());

    private readonly ConcurrentDictionary<string, string> userMetadata = new();

    static CrashReports() => AppDomain.CurrentDomain.UnhandledException += (_, crash) => Instance.Write(crash.ExceptionObject);

    public static CrashReports Instance => Current.Value;

    public void SetUserMetadata(string key, string value) => userMetadata[key] = value;

    /// <summary>Gives the path of the report, or null where it could not be written.</summary>
    public string? Write(object crash)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in userMetadata.OrderBy(pair => pair.Key, StringComparer.Ordinal))
            text.AppendLine(CultureInfo.InvariantCulture, $"{key}: {value}");
        text.AppendLine().AppendLine(crash.ToString());

        try
        {
            var stamp = DateTime.UtcNow.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture);
            var path = App.DataFolder.PathToWrite($"crashes/{stamp}.txt");
            File.WriteAllText(path, LogRedactor.Clean(text.ToString()));
            return path;
        }
        catch (Exception)
        {
            // The program is dying; a second failure would hide the first.
            return null;
        }
    }
}
