/*
 * Publishes a movie that does nothing but flash and checks that neither a stranger in the viewer
 * nor its maker in the editor sees it flash at full speed. PublishFlashes builds and uploads the
 * movie, and CountChanges then samples one point of the screen frame by frame for three seconds.
 * The movie also carries a huge link, which must not stop the stranger from leaving full screen
 * and closing it.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Net;

namespace Plays.Creations;

public sealed class StrangersMoviePlays : IDisposable
{
    /// <summary>
    /// Ids by which the tracks of each clip find their element.
    /// </summary>
    private const int Page = 1, Link = 2;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_movie_that_is_all_flashes_and_one_huge_link_flashes_neither_for_its_maker_nor_for_others_and_keeps_nobody_who_opens_it()
    {
        var (anna, benny) = (town.Shopper("Anna"), town.Registered("Benny"));
        anna.Does(PublishFlashes);

        benny.Clicks("Studio").Clicks("Movies").Clicks("Open").Sees("By Anna").Clicks("Enter full screen").Finds(() => Movie() is { IsPlaying: true, HasLinks: true });
        // The movie asks for a change every 0.1 seconds, which would be about 30 in three seconds.
        // At most 10 may be seen, and at least 3 prove that it plays at all.
        Assert.InRange(benny.WaitsFor(benny.Ask(() => CountChanges(App.Screen.Size / 2f))), 3, 10);
        benny.DoesNotSee("Exit full screen").Shows("movie-of-stranger").Presses(Key.Escape).Clicks("Close").DoesNotSee("By Anna");

        anna.Clicks("Studio").Clicks("Movies").Clicks("Mine").Clicks("Open").Clicks("Edit creation").Sees("Save").SeesTheDesk().Finds(() => ArtBookEditor.Instance is MovieEditor { SelectedClip: not null });
        anna.Clicks("Play").Sees("Pause");
        Assert.InRange(CountOnPage(), 3, 10);
        anna.Clicks("Pause").Clicks("Rewind").Waits(0.5);
        // The rewound movie stands still on its first clip, which is white. Counting starts from
        // black, so the step to white is the one change.
        Assert.Equal(1, CountOnPage());

        // The page is centred on the origin of the world, so that point is sampled. Ask starts the
        // count in the game, and WaitsFor lets the game run until the task is done.
        int CountOnPage() => anna.WaitsFor(anna.Ask(() => CountChanges(App.Stage.MainCamera!.WorldToScreen(Vector3.Zero).AsVector2())));
    }

    /// <summary>Counts how often a point of the screen, which is black at first, changes in three seconds.</summary>
    private static async Task<int> CountChanges(Vector2 point)
    {
        using var surface = new MemorySurface();
        // The stage has to draw into this surface for as long as pixels are read from it, and is
        // released from it before the surface is disposed.
        App.Stage.Surface = surface;
        var (changes, former, end) = (0, Color.Black, App.Clock.RealTime + 3);
        while (App.Clock.RealTime < end)
        {
            // Pixels are read only when a frame is finished, so no half-drawn picture is counted.
            await App.Loop.EndOfFrame(default);
            using var pixels = surface.PeekPixels();
            // The point counts Y from below and the pixels count it from above, so Y is turned
            // round.
            var shown = Color.FromSkia(pixels.GetPixelColor((int)point.X, App.Screen.Height - (int)point.Y));
            // Between white and black the green part goes from 0 to 1 or back, so one channel is
            // enough. Steps of half or less, such as those of a slow fade, do not count.
            changes += MathF.Abs(shown.G - former.G) > 0.5f ? 1 : 0;
            former = shown;
        }

        App.Stage.Surface = null;
        return changes;
    }

    private static MovieViewer? Movie() => App.Scenes.Find<MovieViewer>();

    private static async Task PublishFlashes()
    {
        // Turns both elements by the angles of the room's configuration, so that they lie in the
        // plane of the page.
        var toPage = Maths.FromEuler(new Vector3(RoomConfig.Instance.XAxisRotation, -RoomConfig.Instance.YAxisRotation, 0f));
        var movie = new MovieModel
        {
            Elements =
            [
                new QuadElementModel { Id = Page, Scale = new(40f), Rotation = toPage, Static = true, Colors = [Color.White] },
                new WidgetElementModel(UGCElementType.WidgetClear) { Id = Link, Scale = new(1000f), Rotation = toPage, LinkedUgcId = "gone" },
            ],
            Clips = [.. Enumerable.Range(0, 300).Select(i => new MovieClipModel
            {
                Duration = 0.1f,
                Tracks =
                [
                    new ColorTrackModel { ElementId = Page, Start = [i % 2 == 0 ? Color.White : Color.Black], End = [i % 2 == 0 ? Color.White : Color.Black] },
                    new VisibilityTrackModel { ElementId = Link, Value = true },
                ],
            })],
            AvatarProperties = [],
        };
        // The content is marked with the same identifier under which the record is uploaded below,
        // beside one blank picture that serves as both snapshot and preview.
        var record = new PgcData { Content = SerializationUtility.Serialize(movie), InternalDataType = UGCViewer.PgcIdentifier, Texts = [.. movie.CollectTexts()] };
        var picture = new Texture(1200, 900).EncodePng();
        await Services.Require<UgcService>().CreateUgcAsync(
            Current.Profile!.Id!, UGCTypeStrings.Movies, "", PrivacyStatusStrings.Public, [], UgcManager.SnapshotIdentifier,
            [new(record.ToBson(), "", UGCViewer.PgcIdentifier), new(picture, "png", UgcManager.SnapshotIdentifier), new(picture, "png", UGCViewer.PreviewIdentifier)], default);
    }
}
