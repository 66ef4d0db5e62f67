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

    [GeneratedRegex(@"(?<!\bvar\s*)\((?:[^(),;]+,){2,}[^(),;]+\)\s*=\s*\(")]
    private static partial Regex AssignmentOfThree();
}
