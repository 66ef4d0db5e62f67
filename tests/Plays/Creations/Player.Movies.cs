using Engine;
using Vyx2.Creations;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Needs level 5. He is in it himself.</summary>
    public Player BeginsAMovie() => Clicks("Studio").Clicks("Create").Sees("Save").Does(() => ArtBookEditor.Instance!.WaitForPage(default)).Waits(0.5);

    /// <summary>The oldest one in the movie.</summary>
    public Player ClicksTheActor()
    {
        var place = Finds(() => ArtBookEditor.Instance is MovieEditor { AvatarCount: > 0 }).Ask(() =>
        {
            var point = App.Stage.MainCamera!.WorldToScreen(Actor().GetGlobalCenter());
            return new[] { point.X, App.Screen.Height - point.Y };
        });
        return ClicksAt(place[0], place[1]).Finds(() => Movie().GetSelectedElement() == Actor()).Waits(0.3);
    }

    /// <summary>To the first movie of the studio, in which he stands.</summary>
    public Player AddsAClip() =>
        Clicks("Open").Clicks("Edit creation").Sees("Save").SeesTheDesk().Finds(() => Movie().AvatarCount == 1).Waits(0.5).Clicks("New clip").Clicks("Save").Clicks("Publish").StandsIn();

    public Player Has(int clips) => Finds(() => Movie().Get<MovieViewer>()!.Clips.Count == clips).Waits(0.4);

    private static MovieEditor Movie() => (MovieEditor)ArtBookEditor.Instance!;

    private static AvatarElement Actor() => Movie().AllElements().OfType<AvatarElement>().First();
}
