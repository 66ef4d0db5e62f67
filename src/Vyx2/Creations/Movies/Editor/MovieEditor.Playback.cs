using Engine.Drawing;

namespace Vyx2.Creations;

public sealed partial class MovieEditor
{
    protected override bool MusicSounds => movieViewer.IsPlaying;

    /// <summary>Plays the movie from the selected clip.</summary>
    public void StartPlayback()
    {
        if (selectedClip is not { } first)
            return;

        // The clip gets a still copy of its picture, because the live picture will show the other clips as they play.
        if (first.CurrentTexture == CurrentClipCamera.Target)
            first.UpdateSnapshot(GetScreenshotFromCamera());
        movieViewer.GoToClip(first);
        movieViewer.Play();
        BeginSongBefore(first);
        movieViewer.ResumeAllElements();
        ResetElementEditModes();
    }

    /// <summary>Shows the beginning of the selected clip without movement.</summary>
    public void ResetClip()
    {
        movieViewer.GoToClip(selectedClip!);
        movieViewer.ResetElements();
        movieViewer.Stop();
        LetAllRest();
    }

    public void Rewind()
    {
        if (movieViewer.Clips is not [var first, ..])
            return;

        if (first == selectedClip)
            ResetClip();
        Show(first);
    }

    /// <summary>Starts the song that was playing before the selected clip, because a song continues through clips that have no music track.</summary>
    private void BeginSongBefore(MovieClip first)
    {
        var clips = movieViewer.Clips.Take(movieViewer.Clips.IndexOf(first) + 1);
        foreach (var song in clips.Select(clip => clip.Tracks.FindAll(track => track is VisibilityTrack { IsOfMusic: true })).LastOrDefault(songs => songs.Count > 0) ?? [])
            song.GoToStart();
    }

    private void LetAllRest()
    {
        movieViewer.PauseAllElements();
        foreach (var avatar in AllElements().OfType<AvatarElement>())
            avatar.Rest();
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
        LetAllRest();
        (TargetUGCElement as IPausable)?.Resume();
        timelineController?.OnClipStoppedPlaying();
    }

    /// <summary>Takes a still picture of the page. The clip that gets it owns it.</summary>
    private Texture GetScreenshotFromCamera()
    {
        var target = CurrentClipCamera.Target!;
        return movieViewer.TakePicture(CurrentClipCamera, new IntVector2(target.Width, target.Height));
    }
}
