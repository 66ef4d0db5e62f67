using System.Text.RegularExpressions;
using EndToEnd.Content;

namespace EndToEnd.Startup;

/// <summary>Ways of writing that the code has left behind.</summary>
public sealed partial class StyleTests
{
    [Fact]
    public void Three_values_are_set_in_three_lines() => Assert.None(
        from code in Repository.SourceFiles()
        from assignment in AssignmentOfThree().Matches(code.Source)
        select $"{code.File}: {assignment.Value}");

    [Fact]
    public void Failures_are_reported_through_Report() =>
        Assert.Equal(
            ["ILogIt.cs", "LogItLogger.cs", "Report.cs", "SetupLoggerStep.cs"],
            Repository.Code().Where(code => code.Source.Contains("ILogIt", StringComparison.Ordinal)).Select(code => Path.GetFileName(code.File)).Order());

    /// <summary>
    /// Everything else asks AccountGate, which also knows the parents. Analytics and feedback tell who plays, badges of guests are announced after they
    /// have registered, and the calendar's service refuses a claim before the backend does.
    /// </summary>
    [Fact]
    public void Features_do_not_ask_by_themselves_who_is_registered() => Assert.Equal(
        [
            "FeedbackPopupUI.cs", "GenericRewardPopupHandler.cs", "InitialAchievementsHandler.cs", "IProfile.cs", "Profile.cs", "SendFeedbackRequest.cs",
            "UserNotRegisteredServiceException.cs",
        ],
        from code in Repository.SourceFiles()
        where !code.File.Contains("/Account/", StringComparison.Ordinal) && QuestionWhoIsRegistered().IsMatch(code.Source)
        orderby Path.GetFileName(code.File)
        select Path.GetFileName(code.File));

    /// <summary>Components and screens use Listen. Lower the number when a subscription that ends by hand is gone.</summary>
    [Fact]
    public void No_more_subscriptions_end_by_hand() =>
        Assert.Equal(65, Repository.SourceFiles().Sum(code => code.Source.Split(".UnbindFromEvent<").Length - 1));

    /// <summary>Somebody who has not read the code below must know what a comment speaks of.</summary>
    [Fact]
    public void Comments_name_what_they_describe() => Assert.None(
        from code in Repository.SourceFiles()
        from opening in OpeningWithoutSubject().Matches(code.Source)
        select $"{code.File}: {opening.Value}");

    [GeneratedRegex(@"\bIsGuest\(\)|\b(IsUserRegistered|UserCompletedRegistration)\b")]
    private static partial Regex QuestionWhoIsRegistered();

    [GeneratedRegex("<summary>(Those|Whoever|None for|For whom|For who|Such|It|They|His|Her|Its|One of (them|those)) [^<]*")]
    private static partial Regex OpeningWithoutSubject();

    [GeneratedRegex(@"(?<!\bvar\s*)\((?:[^(),;]+,){2,}[^(),;]+\)\s*=\s*\(")]
    private static partial Regex AssignmentOfThree();
}
