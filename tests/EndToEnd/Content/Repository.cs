using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;
using Newtonsoft.Json.Linq;
using Vyx2;

namespace EndToEnd.Content;

/// <summary>The files as they stand in the repository, so that the checks see code and content together.</summary>
internal static partial class Repository
{
    private static readonly string Root = FindRoot();

    public static string ContentFolder { get; } = Path.Combine(Root, "content");

    private static string GeneratedFolder => Path.Combine(Root, "src", "LocalBackend", "obj", "pack", "generated");

    /// <summary>The files of the content folder by their path there.</summary>
    public static IEnumerable<string> ContentFiles(string folder = "", string ending = "") =>
        Directory.Exists(Path.Combine(ContentFolder, folder))
            ? Directory.EnumerateFiles(Path.Combine(ContentFolder, folder), "*" + ending, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(ContentFolder, file).Replace('\\', '/'))
                .Order(StringComparer.Ordinal)
            : [];

    /// <summary>What the build has made of sources, by the paths under which it counts as content.</summary>
    public static IEnumerable<string> GeneratedFiles() =>
        Directory.EnumerateFiles(GeneratedFolder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(GeneratedFolder, file).Replace('\\', '/'));

    /// <summary>A runtime that reads the content folder itself, and finds there what is generated too.</summary>
    public static Runtime StartRuntime()
    {
        var runtime = new Runtime(new RuntimeOptions { ContentFolder = ContentFolder }.WithGameNames());
        App.Resources.AddResolver(App.Resources.In(GeneratedFolder).Find);
        return runtime;
    }

    public static JToken ReadJson(string contentPath) => JToken.Parse(File.ReadAllText(Path.Combine(ContentFolder, contentPath)));

    /// <summary>Every text in the JSON files of the content folder, with the member that holds it. What seasons share is looked at in each of them.</summary>
    public static IEnumerable<(string File, string Member, string Value)> TextsInContent() =>
        from file in ContentFiles(ending: ".json").Where(file => !file.StartsWith("texts/", StringComparison.Ordinal) && !file.StartsWith("each-season/", StringComparison.Ordinal))
            .Concat(GeneratedFiles().Where(file => file.Contains("/seasons/", StringComparison.Ordinal) && file.EndsWith(".json", StringComparison.Ordinal)).Select(file => Path.Combine(GeneratedFolder, file)))
        from value in (ReadJson(file) as JContainer)?.Descendants().OfType<JValue>() ?? []
        where value.Type == JTokenType.String
        select (file, value.Ancestors().OfType<JProperty>().FirstOrDefault()?.Name ?? "", (string)value!);

    /// <summary>The source files of the framework and the game, each with the texts between quotation marks.</summary>
    public static IEnumerable<(string File, string Source, IReadOnlyList<string> Literals)> Code() =>
        from code in SourceFiles("Zephra").Concat(SourceFiles("Vyx2"))
        select (code.File, code.Source, (IReadOnlyList<string>)[.. Literal().Matches(code.Source).Select(match => match.Groups[1].Value)]);

    /// <summary>The source files of a project in src, or of all.</summary>
    public static IEnumerable<(string File, string Source)> SourceFiles(string project = "") =>
        from file in Directory.EnumerateFiles(Path.Combine(Root, "src", project), "*.cs", SearchOption.AllDirectories)
        where !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}", StringComparison.Ordinal)
        select (Path.GetRelativePath(Root, file), File.ReadAllText(file));

    [GeneratedRegex("""
        "((?:[^"\\\r\n]|\\.)*)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Literal();

    private static string FindRoot([CallerFilePath] string thisFile = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(thisFile)!, "..", "..", ".."));
}
