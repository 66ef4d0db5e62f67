/*
 * Fills a clip in the movie editor with avatars, stickers, a song and a subtitle, then measures
 * its playback and the dragging of a clip along the timeline. Measure opens the editor and plays
 * frames while Fill adds the elements, and Move gives each one a path to travel. Playback comes
 * first; the further clips are added after it, so they weigh only on the dragging, which
 * CarryAClip does with fed mouse input.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Core;

namespace Benchmarks;

/// <summary>A full movie that plays in the studio: everybody dances, things fly about, somebody speaks and a song sounds.</summary>
internal sealed class MovieBenchmark : GameBenchmark
{
    private const int Avatars = 8;
    private const int Things = 30;
    private const int MoreClips = 4;
    private const float Seconds = 9f;

    public static void ThroughOpenGl() => Run(Surfaces.ThroughOpenGl, "movie through OpenGL");

    public static void InMemory() => Run(Surfaces.InMemory, "movie in memory");

    private static void Run(Action<string, RuntimeOptions, Action<Runtime, string>> surface, string title)
    {
        using var town = new Town();
        surface(title, OptionsIn(town.Data), (_, _) => new MovieBenchmark().Measure(title, town));
    }

    private static async Task Fill(MovieEditor editor)
    {
        for (var i = 0; i < Avatars; i++)
        {
            var avatar = (AvatarElement?)await editor.AddElement(new AvatarElementModel((await AvatarModelHelper.LoadModelFromProfileId(OwnId, default))!, OwnId) { Scale = new Vector3(2.5f, 2.5f, 1f) });
            avatar!.SetEmote(new AvatarEmoteModel { Name = "dance" });
            // Two rows of four: avatar 5 stands at x = 1 * 4 - 6 = -2 and y = 1 * 6 - 6 = 0.
            Move(editor, avatar, i % 4 * 4f - 6f, i / 4 * 6f - 6f);
        }

        for (var i = 0; i < Things; i++)
        {
            var thing = await editor.AddElement(new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = PageBenchmark.Stickers[i % PageBenchmark.Stickers.Length] });
            // Rows of eight: the last thing, 29, starts at x = 5 * 1.9 - 6.6 = 2.9 and y = 3 * 3 -
            // 6 = 3.
            Move(editor, thing!, i % 8 * 1.9f - 6.6f, i / 8 * 3f - 6f);
        }

        await editor.AddMusic(new MusicElementModel(UGCElementType.Music) { AssetKey = "song_picnic" }, default);
        // First throws on a clip without an emote track, so the subtitle comes after the avatars.
        editor.SelectedClip!.AddSubtitle(new SubtitleModel { ActorElementId = editor.SelectedClip.Tracks.OfType<EmoteTrack>().First().ElementId, Text = new string('a', 80) });
        editor.SelectedClip.SetTime(Seconds);
    }

    private static void Move(MovieEditor editor, UGCElement element, float x, float y)
    {
        var (view, way) = (App.Stage.MainCamera!.Transform, editor.SelectedClip!.Tracks.OfType<PositionTrack>().First(track => track.Element == element).GetTypedModel());
        // Takes away the present coordinate along the camera's right and up and adds the wanted
        // one, which leaves the depth as it was. From 2 along the right to x = -6 is a shift of
        // -8.
        way.Start += view.Right * (x - Vector3.Dot(way.Start, view.Right)) + view.Up * (y - Vector3.Dot(way.Start, view.Up));
        way.End = way.Start + view.Right * 3f;
    }

    private void Measure(string title, Town town)
    {
        SignIn(town.Backend, town.Player);
        UGCManager.Instance.CreateNew(UGCTypeStrings.Movies);
        Play(() => ArtBookEditor.Instance is MovieEditor { SelectedClip: not null, BackgroundElement: not null });
        Play(seconds: 2);
        var editor = (MovieEditor)ArtBookEditor.Instance!;
        var filling = Fill(editor);
        Play(() => filling.IsCompleted);
        filling.GetAwaiter().GetResult();
        Play(seconds: 2);
        // Frames are played after each closing, so that a popup can go before the next one is
        // looked for.
        while (Managers.UIManager.GetFirstInstanceOf<EditRolePopup>() is { } question)
        {
            question.Close();
            Play(seconds: 0.5);
        }

        editor.StartPlayback();
        // One second less than the time set in Fill, so the measuring ends before the clip does.
        var frames = Play(seconds: Seconds - 1f).Order().ToArray();
        // Sorted from fast to slow, 480 frames would give index 432, with nine tenths of them
        // before it.
        Report.AtMost(1000.0 / 60, frames[frames.Length * 9 / 10], "ms", $"{title}: nine of ten frames with {Avatars} avatars and {Things} things that move");

        editor.Rewind();
        for (var i = 0; i < MoreClips; i++)
        {
            editor.CreateNewClip();
            Play(seconds: 0.5);
        }

        Play(seconds: 2);
        Report.AtMost(1000.0 / 60, CarryAClip(), "ms", $"{title}: a frame while a clip is carried along the timeline");
    }

    /// <summary>To and fro before the others, which make room for it.</summary>
    private double CarryAClip()
    {
        // The rightmost clip has its neighbours on the left, where it is carried.
        var clip = App.Scenes.FindAll<ClipItemRenderer>().MaxBy(one => one.Transform.Position.X)!;
        var start = ScreenPoint.FromWorld(clip.Transform.Position, Managers.UIManager.Camera);
        App.Input.FeedMouse(start);
        Step();
        App.Input.FeedButton(0, down: true);
        // The button stays down until a dragger exists; moving sooner would time frames without a
        // carried clip.
        Play(() => App.Scenes.FindAll<ClipItemRendererDragger>().Any());
        var frame = 0;
        var time = Stopwatches.Compare(300, () =>
        {
            Step();
            // The offset swings between 0 and -300 and never goes right of the start. It begins at
            // 0, reaches -300 near frame 94 and is back near frame 188.
            App.Input.FeedMouse(start + new Vector2(150f * (MathF.Cos(frame / 30f) - 1f), 0f));
            frame++;
        })[0];
        App.Input.FeedButton(0, down: false);
        Step();
        return time;
    }
}
