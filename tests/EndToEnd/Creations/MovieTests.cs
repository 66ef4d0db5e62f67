/*
 * Checks movies: how their models are stored, how texts are collected and put back, how a
 * following clip is derived, and how a viewer plays them. Tests of playback call Show, which
 * instantiates the viewer template and waits until the movie is loaded, then Play, and then
 * RunSeconds, which steps the loop in fixed thirtieths of a second. Played time therefore depends
 * on the number of steps and not on the speed of the machine. Some movies come from samples,
 * others are forged or damaged bytes that go through the deserializer first.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Tweens;
using Gallery.Offline;
using Gallery.Pages;
using Newtonsoft.Json;
using Vyx2;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Tests;

namespace EndToEnd.Creations;

public sealed class MovieTests : IDisposable
{
    private const string Models = "UGC.MovieStudio.Models.";
    private const float FrameSeconds = 1f / 30f;

    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    private readonly Warnings warnings = new();

    public MovieTests()
    {
        OfflineFramework.Start();
        AvatarSetup.Initialize();
        new KnownPrivacy().Install();
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Everything_of_a_movie_comes_back_as_it_was_written()
    {
        var written = SampleMovie.Create();
        // Collecting fills the text maps of the movie, so they take part in the round trip instead
        // of being compared empty.
        written.CollectTexts();

        var read = SerializationUtility.Deserialize<UGCModel>(SerializationUtility.Serialize(written));

        warnings.AssertNone();
        Assert.Equal(FieldsOf(written), FieldsOf((MovieModel)read!));
    }

    [Fact]
    public void What_is_written_on_the_page_is_listed_once_and_each_line_and_name_for_itself()
    {
        // The element and the first track share the text "A"; "B" stands in the other track and in
        // both subtitles.
        var (text, track, other) = (new UGCTextModel { Text = "A" }, new TextElementTrackModel { Text = "A" }, new TextElementTrackModel { Text = "B" });
        SubtitleModel[] lines = [new() { Text = "B" }, new() { Text = "B" }];
        AvatarMovieProperty[] roles = [new() { AvatarActorName = "Kim" }, new() { AvatarActorName = "Kim" }];
        var movie = new MovieModel
        {
            Elements = [text],
            Clips = [new() { Tracks = [new VisibilityTrackModel { Value = true }, track], Subtitles = [lines[0]] }, new() { Tracks = [other], Subtitles = [lines[1]] }],
            AvatarProperties = new() { [3] = roles[0], [1] = roles[1] },
        };

        // Equal texts of elements and tracks share one entry, while subtitles and role names get
        // one each: A is 0, the track's B is 1, the subtitles are 2 and 3, the names 4 and 5. The
        // visibility track leaves no entry in the map.
        Assert.Equal("A B B B Kim Kim", string.Join(' ', movie.CollectTexts()));
        Assert.Equal("[[[0]],[[1]]] [[2],[3]] [4,5]", $"{JsonConvert.SerializeObject(movie.TrackTextMap)} {JsonConvert.SerializeObject(movie.SubtitleMap)} {JsonConvert.SerializeObject(movie.AvatarNameMap)}");

        // Five texts for six entries: the last role ends up without a name. Index 4 goes to the
        // role with key 3, so roles are counted in the order they were added and not by key.
        movie.PutTextsBack(["a", "b", "c", "d", "e"]);
        Assert.Equal("a a b c d e ", string.Join(' ', text.Text, track.Text, other.Text, lines[0].Text, lines[1].Text, roles[0].AvatarActorName, roles[1].AvatarActorName));
    }

    [Fact]
    public void The_next_clip_goes_on_where_the_last_one_ends()
    {
        // The next track starts and ends where this one ended and keeps its ease, but its
        // ElementId goes back to 0.
        var way = (PositionTrackModel)new PositionTrackModel { ElementId = 7, End = new(1f, 2f, 3f), Ease = Ease.InOutSine }.CreateNext();
        var paint = new ColorTrackModel { Start = [Color.Red], End = [Color.Blue] };
        var painted = (ColorTrackModel)paint.CreateNext();
        var cup = new CarriableTrackModel { Value = new AvatarCarriableModel { Name = "cup" } };
        ((CarriableTrackModel)cup.CreateNext()).Value!.IsInteracting = true;
        // Changing the copy shows that its colour lists are its own: painted.Start and paint.End
        // must both stay blue.
        painted.End[0] = Color.Green;

        Assert.Equal((new Vector3(1f, 2f, 3f), new Vector3(1f, 2f, 3f), Ease.InOutSine, 0), (way.Start, way.End, way.Ease, way.ElementId));
        Assert.Equal((Color.Blue, Color.Blue, false), (painted.Start[0], paint.End[0], cup.Value.IsInteracting));
        // A mood state is not carried over: "walk" is followed by "idle".
        Assert.Equal("idle", ((MoodStateTrackModel)new MoodStateTrackModel { Value = "walk" }.CreateNext()).Value);
    }

    [Fact]
    public void Clips_play_in_their_order_and_a_movie_goes_on_where_it_was_paused()
    {
        var viewer = Show(SampleMovie.Create());
        var (sprite, ended) = (viewer.GetElementWithId(5)!, 0);
        var start = sprite.Transform.LocalPosition;
        viewer.MovieEnded += () => ended++;

        // Inactive objects are included because the line may be hidden until something is said.
        var line = viewer.GetInChildren<SubtitleController>(includeInactive: true)!.SceneObject;

        viewer.Play();
        RunSeconds(1f);
        Assert.True(line.ActiveSelf);
        viewer.Pause();
        // Taken after Pause and compared after another second has run, so clock and sprite must
        // both stand still.
        var paused = (viewer.Elapsed, sprite.Transform.LocalPosition);
        RunSeconds(1f);
        Assert.Equal(paused, (viewer.Elapsed, sprite.Transform.LocalPosition));
        Assert.Equal(1f, Vector3.Distance(start, paused.LocalPosition), 0.05f);

        viewer.Play();
        RunSeconds(1.5f);
        // 1 second before the pause and 1.5 after it make 2.5; the paused second does not count.
        Assert.Equal((0, 2.5f), (ended, MathF.Round(viewer.Elapsed, 1)));
        Assert.True(line.ActiveSelf, "What is said in the first clip could not be read to its end.");
        RunSeconds(1f);
        // 3.5 seconds have been run, but Elapsed stops at Duration and the end is reported once.
        Assert.Equal((1, viewer.Duration), (ended, viewer.Elapsed));
    }

    [Fact]
    public void The_time_of_a_movie_follows_a_clip_that_was_carried_to_the_front()
    {
        var viewer = Show(SampleMovie.Create());
        var second = viewer.Clips[1];
        viewer.GoToClip(second);
        // The viewer's time counts from the start of the movie and the clip's from its own, so the
        // difference is the length of what comes before the clip.
        Assert.Equal(viewer.Clips[0].GetDuration(), viewer.Elapsed - second.Elapsed);

        viewer.ClipOrderChanged(1, 0);
        // Now first, the clip has nothing before it, and the viewer's time must have followed.
        Assert.Equal(0f, viewer.Elapsed - second.Elapsed);
    }

    [Fact]
    public void No_two_roles_begin_with_the_same_name_or_colour()
    {
        var viewer = Show(SampleMovie.Create());
        var roles = Enumerable.Range(100, 8).Select(viewer.GetOrCreateAvatarMovieProperty).ToArray();

        Assert.Equal((8, 8), (roles.DistinctBy(role => role.AvatarActorName).Count(), roles.DistinctBy(role => role.Color).Count()));
    }

    [Fact]
    public void A_movie_shows_the_same_pictures_whenever_it_is_played()
    {
        var viewer = Show(SampleMovie.Create());

        var (first, second) = (Watch(), Watch());

        Assert.Equal(first.Count, second.Count);
        for (var i = 0; i < first.Count; i++)
            Assert.True(first[i].SequenceEqual(second[i]), $"picture {i}");

        List<byte[]> Watch()
        {
            List<byte[]> pictures = [];
            // Without rewinding, the second round would go on where the first one stopped.
            viewer.RewindMovie();
            viewer.Play();
            for (var i = 0; i < 6; i++)
            {
                RunSeconds(0.5f);
                pictures.Add(viewer.Camera.TakePicture(128, 128).GetRawData());
            }

            return pictures;
        }
    }

    [Fact]
    public void What_the_player_sees_of_a_movie_does_not_change_how_it_is_stored()
    {
        var viewer = Show(SampleMovie.Create());
        // Sets the state that CheckForChanges compares with; IsDirty is read only after that call.
        viewer.RememberAsStored();

        viewer.Play();
        RunSeconds(2.4f);
        viewer.CheckForChanges();
        Assert.False(viewer.IsDirty);

        viewer.Clips[1].SetTime(4f);
        viewer.CheckForChanges();
        Assert.True(viewer.IsDirty);
    }

    [Fact]
    public void A_strangers_movie_plays_what_it_can()
    {
        // Holds a huge duration, null entries, a speaker without an element, and tracks whose
        // values are null or left out.
        var clip = new Forged(
            Models + "MovieClipModel", ("Duration", 1e30f), ("Subtitles", Forged.List(new object?[] { null, new Forged(Models + "SubtitleModel", ("ActorElementId", 9)) })),
            ("Tracks", Forged.List(new object?[]
            {
                null,
                new Forged(Models + "Tracks.MoodTrackModel", ("ElementId", 0), ("Value", null)),
                new Forged(Models + "Tracks.ColorTrackModel", ("ElementId", 0), ("Start", null)),
                new Forged(Models + "Tracks.PositionTrackModel", ("ElementId", 5)),
            })));
        // An enum is stored as an object with one value__ member, so the element's type needs a
        // Forged of its own.
        var movie = new Forged(
            Models + "MovieModel", ("AvatarProperties", Forged.Map((9, null))), ("Elements", Forged.List(new object[] { new Forged("UGC.Model.QuadElementModel", ("Type", new Forged("UGC.Elements.UGCElementType", ("value__", 11)))) })),
            ("Clips", Forged.List((object?[])[null, clip, .. Enumerable.Range(0, 2_000).Select(_ => new Forged(Models + "MovieClipModel", ("Duration", -1f)))])));

        var viewer = Show(SerializationUtility.Deserialize<UGCModel>(movie.ToBytes())!);
        viewer.Play();
        RunSeconds(0.5f);

        // Of 2,002 clip entries the null one is dropped, leaving 2,001. The durations of 1e30 and
        // 2,000 times -1 come to 60 in total.
        Assert.Equal((2_001, 60f, 0.5f), (viewer.Clips.Count, viewer.Duration, MathF.Round(viewer.Elapsed, 1)));
        warnings.AssertNone();
    }

    [Fact]
    public void A_strangers_clip_shows_one_effect_of_the_usual_size_and_plays_one_song()
    {
        UGCElementModel[] crowd =
        [
            .. Enumerable.Range(1, 40).Select(id => new EffectElementModel { Id = id, AssetKey = "effect_stars", Scale = new(900f) }),
            .. Enumerable.Range(41, 3).Select(id => new MusicElementModel(UGCElementType.Music) { Id = id, AssetKey = "song_picnic" }),
        ];
        // A function and not a list, so that the two clips do not share track objects.
        List<TrackModel> Everything() => [.. crowd.SelectMany(element => new TrackModel[]
        {
            new VisibilityTrackModel { ElementId = element.Id, Value = true }, new ScaleTrackModel { ElementId = element.Id, Start = new(900f), End = new(900f) },
        })];
        var viewer = Show(new MovieModel { Elements = [.. crowd], Clips = [new() { Duration = 1f, Tracks = Everything() }, new() { Tracks = Everything() }], AvatarProperties = [] });

        viewer.Play();
        // The first round looks right after Play. The 1.2 seconds then run past the first clip,
        // which lasts 1, so the second round looks at the second clip.
        for (var clip = 0; clip < 2; clip++)
        {
            Assert.Equal(1, App.Scenes.FindAll<MusicElement>().Count(song => song.AudioSource.IsPlaying));
            // Forty effects ask to be visible at scale 900, in their models and in their tracks;
            // one is active, at scale 1.
            Assert.Equal(1f, Assert.Single(App.Scenes.FindAll<EffectElement>(), effect => effect.Active).Transform.WorldScale.X, 0.001f);
            RunSeconds(1.2f);
        }
    }

    [Fact]
    public void Damaged_movies_are_shown_or_refused()
    {
        var sample = SampleMovie.Create();
        sample.Elements!.RemoveAll(element => element is AvatarElementModel or PropAs2DElementModel);
        // OfType also drops documents that can be read but are no longer movies.
        var readable = Mutations.Of(SerializationUtility.Serialize(sample), 2_000).Select(SerializationUtility.Deserialize<UGCModel>).OfType<MovieModel>();

        foreach (var movie in readable.Take(60))
        {
            // Two texts are fewer than the movie may ask for, and its maps may be damaged; neither
            // may throw. There is no assertion, so the test fails only through an exception.
            movie.PutTextsBack(["A", "B"]);
            var viewer = Show(movie);
            viewer.Play();
            RunSeconds(0.2f);
            viewer.SceneObject.Destroy();
        }
    }

    /// <summary>
    /// Type names are added so that a track that came back as another type is noticed. Clips and
    /// their tracks must not be null.
    /// </summary>
    private static string FieldsOf(MovieModel movie) => DocumentTests.FieldsOf(movie) + JsonConvert.SerializeObject(movie.Clips!.SelectMany(clip => clip.Tracks).Select(track => track.GetType().Name));

    /// <summary>
    /// Returns a viewer with its movie loaded but not yet playing. Gifted items and all camera
    /// layers are switched on before SetModel.
    /// </summary>
    private static MovieViewer Show(UGCModel movie)
    {
        var viewer = App.Resources.Load<SceneObject>("templates/MovieViewer").Instantiate().Get<MovieViewer>()!;
        (viewer.ShowGifted, viewer.Camera.Mask) = (true, ~0);
        Finish(viewer.SetModel(movie, default));
        return viewer;
    }

    private static void RunSeconds(float seconds)
    {
        // Rounding keeps a quotient such as 14.9999 from changing the number of steps; 0.5 seconds
        // are 15 steps.
        for (var i = 0; i < MathF.Round(seconds / FrameSeconds); i++)
            App.Loop.Step(FrameSeconds);
    }
}
