namespace Vyx2.Creations;

/// <summary>The settings of movies and their editor.</summary>
public sealed class MovieConfig : ArtbookConfig
{
    /// <summary>Shortest duration in seconds with which a movie can be published for everybody.</summary>
    public int MinimumMovieLength { get; init; }
}
