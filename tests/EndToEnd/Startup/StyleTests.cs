using System.Text.RegularExpressions;
using EndToEnd.Content;

namespace EndToEnd.Startup;

/// <summary>Ways of writing that the code has left behind.</summary>
public sealed partial class StyleTests
{
    [Fact]
    public void Three_values_are_set_in_three_lines() => Assert.Empty(
        from code in Repository.SourceFiles()
        from assignment in AssignmentOfThree().Matches(code.Source)
        select $"{code.File}: {assignment.Value}");

    [Fact]
    public void Failures_are_reported_through_Report() =>
        Assert.Equal(
            ["ILogIt.cs", "LogItLogger.cs", "Report.cs", "SetupLoggerStep.cs"],
            Repository.Code().Where(code => code.Source.Contains("ILogIt", StringComparison.Ordinal)).Select(code => Path.GetFileName(code.File)).Order());

    /// <summary>Components and screens use Listen. Lower the number when a subscription that ends by hand is gone.</summary>
    [Fact]
    public void No_more_subscriptions_end_by_hand() =>
        Assert.Equal(68, Repository.SourceFiles().Sum(code => code.Source.Split(".UnbindFromEvent<").Length - 1));

    [GeneratedRegex(@"(?<!\bvar\s*)\((?:[^(),;]+,){2,}[^(),;]+\)\s*=\s*\(")]
    private static partial Regex AssignmentOfThree();
}
