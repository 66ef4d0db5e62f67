using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Reports a view to the backend when the player has seen enough of a movie, once for each movie.</summary>
public sealed class MovieViewedHandler : Component
{
    private const string EntitySource = "profilegeneratedcontent";

    private string? currentMovieId;
    private bool hasPassedMinimum;

    public event Action? MinimumDurationPassed;

    public MovieConfig MovieConfig { get; set; } = null!;

    public MovieViewer MovieViewer { get; set; } = null!;

    protected override void OnFrame()
    {
        if (MovieViewer.Id != currentMovieId)
            (currentMovieId, hasPassedMinimum) = (MovieViewer.Id, false);
        if (hasPassedMinimum || currentMovieId is null || MovieViewer.Elapsed < MovieConfig.MinimumMovieLength)
            return;

        hasPassedMinimum = true;
        MinimumDurationPassed?.Invoke();
        new SetUgcViewedRequest(EntitySource, currentMovieId).TrySend(CancellationToken.None).Detach("A view of a movie was not counted");
    }
}
