/*
 * Opens the movie editor screen offline and puts a timeline with a few clips into it. Show starts
 * the framework and the avatars, waits for the screen to load, and only then looks up the place
 * for the timeline by component id. It is async void: the caller gets control back at the first
 * wait and cannot await the rest.
 */
using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Core;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The screen of the movie studio with four clips of different lengths.</summary>
internal static class TimelinePage
{
    private static readonly (string Picture, float Seconds)[] Clips = [("promenade", 3f), ("room", 5f), ("forest", 4f), ("beach", 0.5f)];

    public static async void Show()
    {
        OfflineFramework.Start();
        AvatarSetup.Initialize();
        var screen = Managers.UIManager.OpenByResourceId<UILoadable>(null, "movie_editor_ui", "Back");
        // Looks once per frame; there is no time limit.
        while (!screen.IsLoaded())
            await App.Loop.NextFrame();

        var place = screen.GetComponentById("8a5f431d-acfe-415f-bd13-acfe100869a7")!.Transform;
        var timeline = App.Resources.Load<Template>("templates/movies/timeline").Instantiate(place).Get<TimelineController>()!;
        List<MovieClip> clips = [];
        foreach (var (picture, seconds) in Clips)
        {
            var clip = new MovieClip(new MovieClipModel { Duration = seconds });
            clip.UpdateSnapshot(App.Resources.Load<Sprite>($"art/items/pages/page_{picture}").Texture);
            clips.Add(clip);
        }

        timeline.SetClips(clips);
        // Marks the second clip, five seconds long, as playing; the clips must be set first.
        timeline.OnClipStartedPlaying(clips[1]);
    }
}
