/*
 * Adapts the base publishing sequence to movies, with their own containers, daily limit event and
 * form. The form comes from the base and gains a refusal if the movie is shorter than the
 * configured minimum. The popup calls that refusal when the player turns the public switch on,
 * which opens the explanation.
 */
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Publishes a movie. A movie that is too short stays private.</summary>
public sealed class PublishMovieSequence(MovieViewer viewer, MovieConfig movieConfig) : BasePublishUgcSequence(viewer, new MovieStudioUnownedItemsSelectorController())
{
    protected override string JokerPanelContainerID => "9f6083a3-ec52-4936-8c9f-5f34e56bae2e";

    protected override string EditorButtonsContainerID => "f97312c2-47cf-47df-94e5-a6b41a304afb";

    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.PUBLISH_MOVIE_DAILY_LIMIT;

    protected override string GetUnownedTitleId => "VYX2_MOVIES_LOOKSGREAT";

    protected override PublishForm CreateForm(UGCDailyLimitsData limits)
    {
        var form = base.CreateForm(limits);
        // A refusal from the daily limit takes precedence over the length. With a minimum of 10, a
        // movie of 10 passes and one of 9.5 is refused. Since the popup starts private whenever a
        // refusal is set, this holds for a movie that is already public too.
        return form.Refuse is not null || viewer.Duration >= movieConfig.MinimumMovieLength
            ? form
            : form with { IsShown = false, Refuse = Explain, Refusal = ("VYX2_MOVIE_TOO_SHORT_MUST_BE_PRIVATE", [movieConfig.MinimumMovieLength]) };

        void Explain() => TellThatItIsTooShort(viewer.Duration, movieConfig.MinimumMovieLength).Detach("A player was not told that a movie is too short");
    }

    /// <summary>Rounds the length, since clips of tenths of a second rarely add up to a number that can be read.</summary>
    internal static Task TellThatItIsTooShort(float duration, int minimum) => GenericPopupBuilder.Create()
        .WithHeader("VYX2_MOVIE_TOOSHORT_HEADER")
        .WithBody("VYX2_MOVIE_TOOSHORT_TEXT", [duration.ToString("0.##", DateFormat.GetCultureInfo()), minimum])
        .WithAcceptButton("VYX2_OK")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None);
}
