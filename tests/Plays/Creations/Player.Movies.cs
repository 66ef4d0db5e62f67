using System.Numerics;
using Engine;
using Engine.UI;
using Vyx2.Creations;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Needs level 5. He is in it himself.</summary>
    public Player BeginsAMovie() => Clicks("Studio").Clicks("Create").Sees("Save").Does(() => ArtBookEditor.Instance!.WaitForPage(default)).Waits(0.5);

    /// <summary>The oldest one in the movie, once no loading screen covers it.</summary>
    public Player ClicksTheActor() => ClicksOn("the actor", AimAtTheActor).Finds(() => Movie().GetSelectedElement() == Actor()).Waits(0.3);

    /// <summary>To the first movie of the studio, in which he stands.</summary>
    public Player AddsAClip() =>
        Clicks("Open").Clicks("Edit creation").Sees("Save").SeesTheDesk().Finds(() => Movie().AvatarCount == 1).Waits(0.5).Clicks("New clip").Clicks("Save").Clicks("Publish").StandsIn();

    public Player Has(int clips) => Finds(() => Movie().Get<MovieViewer>()!.Clips.Count == clips).Waits(0.4);

    private static (Vector2? Place, string Hindrance) AimAtTheActor()
    {
        if (ArtBookEditor.Instance is not MovieEditor { AvatarCount: > 0 })
            return (null, "it is not in the movie");

        var place = ScreenPoint.FromWorld(Actor().GetGlobalCenter(), App.Stage.MainCamera);
        return Aim.IsClearOfUI(place) ? (place, "") : (null, "it is covered or outside the window");
    }

    private static MovieEditor Movie() => (MovieEditor)ArtBookEditor.Instance!;

    private static AvatarElement Actor() => Movie().AllElements().OfType<AvatarElement>().First();
}
