namespace Vyx2.Creations;

public sealed partial class MovieViewer
{
    private CancellationTokenSource? playCancellationTokenSource;

    /// <summary>The clip that is playing, or with which playback will start.</summary>
    private MovieClip? currentClip;

    private PlaybackState playbackState;

    /// <summary>Raised when a clip starts and all its elements are in their first state.</summary>
    public event Action<MovieClip>? OnClipStartedPlaying;

    public event Action? OnMoviePlaybackStarted;

    /// <summary>Raised with the new state: stopped, paused or ended.</summary>
    public event Action<PlaybackState>? OnMovieStoppedPlaying;

    public event Action? MovieEnded;

    /// <summary>Whether the elements stop moving when the movie has ended. A paused movie can only continue where it was if this is true.</summary>
    public bool PauseOnEnd { get; set; } = true;

    /// <summary>Whether a movie that has ended starts from its beginning when it is played again.</summary>
    public bool RewindAfterEnd { get; set; } = true;

    /// <summary>How far the movie has played, in seconds.</summary>
    public float Elapsed => DurationBefore(currentClip) + (currentClip?.Elapsed ?? 0f);

    public bool IsPlaying => playbackState == PlaybackState.Playing;

    public override void Play() => SetState(PlaybackState.Playing);

    public void Pause() => SetState(PlaybackState.Paused);

    public void Stop() => SetState(PlaybackState.Stopped);

    public void StopIfPlaying()
    {
        if (IsPlaying)
            Stop();
    }

    public void RewindMovie()
    {
        if (playbackState is PlaybackState.Playing or PlaybackState.Paused)
            Stop();
        currentClip = Clips.FirstOrDefault();
        subtitleController.OrNull()?.Show(false);
        ResetElements();
    }

    public void StopAndGoToFirstFrame()
    {
        RewindMovie();
        Pause();
    }

    /// <summary>Stops playback, and sets the clip with which it will start again.</summary>
    public void GoToClip(MovieClip clip)
    {
        StopRun();
        currentClip = clip;
    }

    public void PauseAllElements()
    {
        foreach (var element in Elements<IPausable>())
            element.Pause();
    }

    public void ResumeAllElements()
    {
        foreach (var element in Elements<IPausable>())
            element.Resume();
    }

    public void ResetElements()
    {
        foreach (var element in Elements<IResettable>())
            element.Reset();

        // Otherwise the music would play at the next start, whichever clip that is.
        foreach (var music in Elements<MusicElement>())
            music.Active = false;
    }

    private void SetState(PlaybackState next)
    {
        var former = playbackState;
        var goesOn = former == PlaybackState.Paused && PauseOnEnd;
        if (goesOn || former == PlaybackState.Ended)
        {
            ResumeAllElements();
            currentClip?.Resume();
            subtitleController.OrNull()?.Resume();
        }

        switch (next)
        {
            case PlaybackState.Stopped:
                OnMovieStoppedPlaying?.Invoke(next);
                StopRun();
                break;
            case PlaybackState.Playing:
                if (former == PlaybackState.Playing)
                    StopRun();
                else if (former == PlaybackState.Ended && RewindAfterEnd)
                    RewindMovie();
                OnMoviePlaybackStarted?.Invoke();
                if (!goesOn)
                    HandlePlay();
                break;
            case PlaybackState.Paused:
                OnMovieStoppedPlaying?.Invoke(next);
                if (former != PlaybackState.Playing)
                    HandlePlay();
                PauseEverything();
                break;
            case PlaybackState.Ended:
                OnMovieStoppedPlaying?.Invoke(next);
                if (PauseOnEnd)
                    PauseEverything();
                MovieEnded?.Invoke();
                break;
        }

        playbackState = next;
    }

    private void PauseEverything()
    {
        PauseAllElements();
        currentClip?.Pause();
        subtitleController.OrNull()?.Pause();
    }

    private void StopRun()
    {
        CancelPlaying();
        currentClip?.Stop();
    }

    private float DurationBefore(MovieClip? clip) => clip is null || !Clips.Contains(clip) ? 0f : Clips.TakeWhile(before => before != clip).Sum(before => before.GetDuration());

    private void CancelPlaying()
    {
        playCancellationTokenSource?.Cancel();
        playCancellationTokenSource = null;
    }

    private void HandlePlay()
    {
        var first = currentClip is null ? 0 : Math.Max(0, Clips.IndexOf(currentClip));
        CancelPlaying();
        playCancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(Lifetime);
        PlayFrom(first, playCancellationTokenSource.Token).Detach("A movie stopped playing");
    }

    private async Task PlayFrom(int index, CancellationToken token)
    {
        for (; index < Clips.Count; index++)
        {
            currentClip = Clips[index];
            await currentClip.Play(token, Begin);

            // A clip without duration still takes one frame. Otherwise a movie with thousands of them would block the program.
            if (currentClip.GetDuration() <= 0f)
                await App.Loop.EndOfFrame(token);
        }

        SetState(PlaybackState.Ended);
    }

    private void Begin(MovieClip clip)
    {
        LeaveOne<EffectElement>(clip);
        LeaveOne<MusicElement>(clip);
        OnClipStartedPlaying?.Invoke(clip);
    }

    /// <summary>Lets a clip show or play one thing of a kind, as the editor does. What the clip itself names comes first.</summary>
    private void LeaveOne<T>(MovieClip clip)
        where T : UGCElement
    {
        foreach (var other in Elements<T>().Where(one => one.Active).OrderBy(one => !clip.Tracks.Exists(track => track.Element == one)).Skip(1).ToList())
            other.Active = false;
    }
}
