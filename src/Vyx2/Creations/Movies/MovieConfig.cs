namespace Vyx2.Creations;

/// <summary>The settings of movies and their editor.</summary>
public sealed class MovieConfig : ArtbookConfig
{
    /// <summary>In seconds. Shorter ones stay private.</summary>
    public int MinimumMovieLength { get; init; }
}
