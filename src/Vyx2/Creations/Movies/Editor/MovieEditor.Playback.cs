using Engine.Drawing;

namespace Vyx2.Creations;

public sealed partial class MovieEditor
{
    protected override bool MusicSounds => movieViewer.IsPlaying;

    /// <summary>From the clip that is selected.</summary>
    public void StartPlayback()
    {
        if (selectedClip is not { } first)
            return;

        // While the movie plays, the live picture shows other clips too, and each of them is the selected one in its turn.
        if (first.CurrentTexture == CurrentClipCamera.Target)
            first.UpdateSnapshot(GetScreenshotFromCamera());
        movieViewer.GoToClip(first);
        movieViewer.Play();
        BeginSongBefore(first);
        movieViewer.ResumeAllElements();
        ResetElementEditModes();
    }

    /// <summary>Shows the clip as it begins, and all of it stands still.</summary>
    public void ResetClip()
    {
        movieViewer.GoToClip(selectedClip!);
        movieViewer.ResetElements();
        movieViewer.Stop();
        movieViewer.PauseAllElements();
    }

    public void Rewind()
    {
        if (movieViewer.Clips is not [var first, ..])
            return;

        if (first == selectedClip)
            ResetClip();
        OnClipSelected(first, isPlayMode: false);
        timelineController?.SetSelectedClip(first);
    }

    /// <summary>A song goes on through clips that say nothing of songs.</summary>
    private void BeginSongBefore(MovieClip first)
    {
        var clips = movieViewer.Clips.Take(movieViewer.Clips.IndexOf(first) + 1);
        foreach (var song in clips.Select(clip => clip.Tracks.FindAll(track => track is VisibilityTrack { IsOfMusic: true })).LastOrDefault(songs => songs.Count > 0) ?? [])
            song.GoToStart();
    }

    private void OnClipStartedPlaying(MovieClip clip) => timelineController?.OnClipStartedPlaying(clip);

    private void OnClipStoppedPlaying(PlaybackState state)
    {
        if (selectedClip is null)
            return;

        selectedClip.GoToStart();
        ResetElementEditModes();
        CurrentClipCamera.Render();
        selectedClip.UpdateSnapshot(CurrentClipCamera.Target);
        movieViewer.PauseAllElements();
        (TargetUGCElement as IPausable)?.Resume();
        timelineController?.OnClipStoppedPlaying();
    }

    /// <summary>A still copy, which belongs to the clip that gets it.</summary>
    private Texture GetScreenshotFromCamera()
    {
        var target = CurrentClipCamera.Target!;
        return CurrentClipCamera.TakePicture(target.Width, target.Height);
    }
}
