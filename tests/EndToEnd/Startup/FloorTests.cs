using System.Text.RegularExpressions;
using ContentFormat;
using EndToEnd.Content;

namespace EndToEnd.Startup;

/// <summary>The wings stand on three floors: the ground, the features and the start. No file names a wing above its own.</summary>
public sealed partial class FloorTests
{
    private static readonly string[] Ground = ["Core", "Net", "Assets", "UI", "Analytics"];

    /// <summary>They report who plays and where, or ask who is calling.</summary>
    private static readonly string[] Exceptions =
    [
        "Vyx2/Analytics/QuillfenVYX2Setup.cs",
        "Vyx2/Analytics/Usage/QuillfenFeatureUsageHandler.cs",
        "LocalBackend/Net/Http/CallHandler.cs",
    ];

    [Fact]
    public void No_file_names_a_wing_above_its_own()
    {
        var upward = (
            from project in (string[])["Zephra", "Vyx2", "LocalBackend"]
            from code in Repository.SourceFiles(project)
            let path = code.File.Replace('\\', '/')["src/".Length..]
            let wing = path.Split('/')[1]
            where Wings.Names.Contains(wing) || wing == "GlobalUsings.cs"
            where WingName().Matches(code.Source).Any(name => FloorOf(name.Groups["wing"].Value) > FloorOf(wing))
            select path).ToList();

        Assert.Empty(upward.Except(Exceptions));
        Assert.Empty(Exceptions.Except(upward));
    }

    private static int FloorOf(string wing) => wing == "Startup" ? 2 : Wings.Names.Except(Ground).Contains(wing) ? 1 : 0;

    [GeneratedRegex(@"\b(?:Zephra|Vyx2|LocalBackend)\.(?<wing>\w+)|(?<![\w.])(?<wing>[A-Z]\w+)\.[A-Z]")]
    private static partial Regex WingName();
}
