/*
 * Turns a viewed competition, a submitted entry and a withdrawn entry into analytics events, which
 * share one entity name and carry the competition's title.
 */
using Vyx2.Analytics;

namespace Vyx2.Creations;

/// <summary>Reports to analytics what players do with competitions.</summary>
public sealed class CompetitionQuillfenTracking
{
    private const string EntityName = "competition";

    /// <summary>
    /// The names of these members are sent as text, so renaming one changes what is reported.
    /// </summary>
    public enum Actions
    {
        Open = 0,
        Entered = 1,
        Withdrawn = 2,
    }

    /// <summary>
    /// The status goes along only here; the other two actions send null in its place.
    /// </summary>
    public void TrackCompetitionViewed(ICompetition competition) => Send(competition, Actions.Open, competition.Status.ToString());

    public void TrackEntrySubmitted(ICompetition competition) => Send(competition, Actions.Entered);

    public void TrackEntryUnsubmitted(ICompetition competition) => Send(competition, Actions.Withdrawn);

    private static void Send(ICompetition competition, Actions action, string? status = null) =>
        QuillfenEntityActionHandler.CreateEvent(EntityName, action.ToString(), competition.Title, status);
}
