using System.Collections.Concurrent;
using System.Globalization;
using System.Text;

namespace Zephra.Core;

/// <summary>Writes a report when an unhandled exception ends the program: the exception, and facts that were collected before.</summary>
public sealed class CrashReports
{
    private static readonly StaticState<CrashReports> Current = new(() => new CrashReports());

    private readonly ConcurrentDictionary<string, string> userMetadata = new();

    static CrashReports() => AppDomain.CurrentDomain.UnhandledException += (_, crash) => Instance.Write(crash.ExceptionObject);

    public static CrashReports Instance => Current.Value;

    public void SetUserMetadata(string key, string value) => userMetadata[key] = value;

    /// <summary>Writes a report and returns its path; null if it could not be written.</summary>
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
            // The program is ending; a second exception would hide the first.
            return null;
        }
    }
}
