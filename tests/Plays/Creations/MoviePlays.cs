using Vyx2.Creations;

namespace Plays.Creations;

public sealed class MoviePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_movie_that_Anna_makes_is_watched_by_Ben()
    {
        var (anna, ben) = (town.Shopper("Anna"), town.Registered("Benny"));
        anna.Clicks("Studio").Clicks("Create").Sees("Save").Finds(() => (ArtBookEditor.Instance as MovieEditor)!.AvatarCount == 1).Waits(0.5).Shows("movie-new");
        anna.ClicksAt(438, 330).Waits(0.4).Clicks("Subtitle").Types("Hello, I am the star of this movie!").Waits(0.4);
        anna.ClicksAt(260, 100).Waits(0.5);
        anna.ClicksAt(438, 330).Waits(0.5).Clicks("Let walk").Waits(0.7).Shows("movie-walk");
        anna.Clicks("Cast tab 1").Waits(1).Shows("movie-cast");
    }
}
