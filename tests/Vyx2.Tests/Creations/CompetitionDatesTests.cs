/*
 * Checks that the popup for a submitted work writes the day of the winners in the form of the
 * texts' own culture.
 */
using System.Globalization;
using Vyx2.Creations;
using Zephra.Creations;

namespace Vyx2.Tests.Creations;

public sealed class CompetitionDatesTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly PlainTexts texts = PlainTexts.Install();

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData("en-US", "December 30")]
    [InlineData("da-DK", "30. december")]
    [InlineData("de-DE", "30. Dezember")]
    public void The_day_of_the_winners_is_written_as_in_the_language_of_the_texts(string culture, string day)
    {
        // The culture is set on the texts, not on the thread, and before the view model is built.
        texts.WordsCulture = CultureInfo.GetCultureInfo(culture);
        texts.Texts["VYX2_COMPETITION_POPUP_WINNERSANNOUNCED"] = "on {0}.";
        // Noon UTC keeps the date on the 30th in time zones less than twelve hours away.
        var popup = new SubmittedPopupViewModel(texts, EventBus.Instance).WithContext(new UgcInfo(new UGCItemGraphData { Type = "Looks", Title = "Coat" }), new DateTime(2026, 12, 30, 12, 0, 0, DateTimeKind.Utc));
        Assert.EndsWith($"on {day}.", popup.Body1);
    }
}
