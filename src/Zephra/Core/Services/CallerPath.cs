namespace Zephra.Core;

internal static class CallerPath
{
    /// <summary>The name of a source file, without the folders of the machine that built the program.</summary>
    public static string? FileName(string? path) => path?[(path.LastIndexOfAny(['\\', '/']) + 1)..];
}
